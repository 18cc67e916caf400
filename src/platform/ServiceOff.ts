/** An outside service that this build has no settings for. The message is made for the user. */
export class ServiceOff extends Error {
  constructor(service: string, message = `${service} 서비스를 사용할 수 없습니다.`) {
    super(message);
    this.name = "ServiceOff";
  }
}
