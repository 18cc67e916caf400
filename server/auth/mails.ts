import { now } from "../clock.ts";
import { requireThisMachine } from "../http/thisMachine.ts";
import { sendPage } from "../http/pages.ts";
import { web } from "../routes.ts";
import { all, insert } from "../store.ts";

interface Mail {
  email: string;
  subject: string;
  text: string;
  /** A page of this server that the mail leads to. */
  link?: string;
}

export function sendMail(mail: Mail): void {
  insert("mails", { ...mail, sent_at: now() });
  console.log(`A mail to ${mail.email} is at /mailbox.`);
}

const mailboxPage = new URL("./pages/mailbox.html", import.meta.url);

/** Whoever runs the server reads here what it would have sent. */
web.get("mailbox", ({ request, response }) => {
  requireThisMachine(request, response);
  sendPage(response, mailboxPage, all<Mail>`select * from mails order by id desc limit 50`);
});
