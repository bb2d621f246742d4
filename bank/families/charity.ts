/*
 * Shows charities and their campaigns and takes gifts to either. The charities are one imported
 * list that is only read here, while the campaigns are seeded on each call of `charity` and stay
 * in memory. A gift passes from its route through the lookup and `checkAmount` to `askToPay`,
 * which answers with a payment id. Campaign totals change later, when the payment is made, and
 * later listings show them because the routes share the same campaign objects.
 */
import type * as api from "@/screens/charity/api";
import type { Bank } from "../bank";
import { type Campaign, charities, type Charity, seedCampaigns } from "../charity-seeds";
import type { Customer } from "../customers";
import { pageOf, Refusal, type Router } from "../http";
import { figure } from "../rows";

const CHARITIES = "/gw/v1/tiksayari/charities";
const CAMPAIGNS = "/gw/v1/tiksayari/campaigns";

function findCharity(id: string | undefined): Charity {
  const charity = charities.find((one) => one.id === id);
  if (!charity) throw new Refusal("این خیریه پیدا نشد.", 404, "CHARITY_NOT_FOUND");
  return charity;
}

/**
 * Text, fractions and `NaN` are refused first, and the limits are compared afterwards. Both limits
 * are themselves allowed: with `least` 50,000, an amount of 49,999 is refused and 50,000 passes.
 * Callers pass a whole charity or campaign as the second argument, and one without limits falls
 * back to 1 and no maximum.
 */
function checkAmount(amount: unknown, { least = 1, most = Infinity }: { least?: number; most?: number }): number {
  if (!Number.isSafeInteger(amount) || Number(amount) <= 0)
    throw new Refusal("مبلغ معتبر نیست.", 400, "INVALID_AMOUNT");
  if (Number(amount) < least) throw new Refusal(`کمترین مبلغ کمک ${figure(least)} ریال است.`, 400, "TOO_LITTLE");
  if (Number(amount) > most) throw new Refusal(`بیشترین مبلغ کمک ${figure(most)} ریال است.`, 400, "TOO_MUCH");
  return Number(amount);
}

function shownCharity({ id, name, description, emblem, least, most }: Charity): api.CharityRecord {
  return {
    id,
    name,
    description,
    logoUrl: emblem && `/icons/charities/${emblem}.svg`,
    minDirectDonation: least,
    maxDirectDonation: most,
  };
}

/**
 * Undefined without a target, and a target of 0 is returned as it is, so nothing is divided by
 * zero. Rounding goes down and there is no cap: 199 of 200 gives 99, 300 of 200 gives 150.
 */
const percentOf = ({ target, raised }: Campaign) => target && Math.floor((raised / target) * 100);

function badgesOf(campaign: Campaign) {
  const percent = percentOf(campaign);
  // A campaign without a target gets no percentage badge. The colour turns at 80: 79 is still
  // `info`, 80 is `success`.
  return [
    ...(campaign.state === "PAST" ? [{ text: "پایان‌یافته", color: "neutral" }] : []),
    ...(percent === undefined
      ? []
      : [{ text: `${figure(percent)}٪ تامین شده`, color: percent < 80 ? "info" : "success" }]),
    ...(campaign.contributors > 0 ? [{ text: `${figure(campaign.contributors)} مشارکت`, color: "neutral" }] : []),
  ];
}

const shownCampaign = (campaign: Campaign): api.CampaignRecord => ({
  id: campaign.id,
  title: campaign.title,
  imageUrl: campaign.scene && `/icons/campaigns/${campaign.scene}.svg`,
  charityName: findCharity(campaign.charityId).name,
  footerItems: badgesOf(campaign),
});

/** Gifts to charities and their campaigns; the money is taken at the checkout. */
export function charity(router: Router, bank: Bank) {
  const campaigns = seedCampaigns();
  const findCampaign = (id: string | undefined): Campaign => {
    const campaign = campaigns.find((one) => one.id === id);
    if (!campaign) throw new Refusal("این پویش پیدا نشد.", 404, "CAMPAIGN_NOT_FOUND");
    return campaign;
  };
  const askToPay = (customer: Customer, amount: number, receiver: Charity, campaign?: Campaign) => {
    const payment = bank.payments.request({
      owner: customer.userId,
      service: "CHARITY",
      title: campaign ? "مشارکت در پویش" : "کمک به خیریه",
      amount,
      rows: [
        ...(campaign ? [{ persianName: "پویش", value: campaign.title }] : []),
        { persianName: "خیریه", value: receiver.name },
      ],
      // Gifts straight to a charity keep no total. For a campaign the count rises by one for each
      // paid gift, so two gifts from one customer count twice.
      onPaid: () => {
        if (!campaign) return;
        campaign.raised += amount;
        campaign.contributors += 1;
      },
    });
    return { paymentId: payment.id };
  };

  router.on<typeof api.listCharities>("GET", CHARITIES, ({ query }) => pageOf(charities, query).map(shownCharity));

  router.on<typeof api.getCharityDetail>("GET", `${CHARITIES}/[id]`, ({ params }) => {
    const found = findCharity(params.id);
    const { website } = found;
    return {
      charity: shownCharity(found),
      about: {
        description: found.about,
        action: website ? { actionType: "EXTERNAL", url: website, title: "وب‌سایت خیریه" } : undefined,
      },
      activeCampaigns: campaigns
        .filter(({ charityId, state }) => charityId === found.id && state === "ACTIVE")
        .map(shownCampaign),
      quickAmounts: found.quickAmounts,
    };
  });

  router.on<typeof api.listCampaigns>("GET", CAMPAIGNS, ({ query }) => {
    const wanted = query.getAll("charityIds[]");
    // No `charityIds[]` means every charity, but `state` must match: without it `get` gives null
    // and the list is empty. Filtering comes before paging, so that pages are cut from matching
    // campaigns alone.
    const found = campaigns.filter(
      ({ state, charityId }) => state === query.get("state") && (wanted.length === 0 || wanted.includes(charityId)),
    );
    return pageOf(found, query).map(shownCampaign);
  });

  router.on<typeof api.getCampaignDetail>("GET", `${CAMPAIGNS}/[id]`, ({ params }) => {
    const found = findCampaign(params.id);
    return {
      campaign: {
        ...shownCampaign(found),
        state: found.state,
        description: found.description,
        targetAmount: found.target,
        raisedAmount: found.raised,
        progressPercent: percentOf(found),
        contributorsCount: found.contributors,
        minDonation: found.least,
        maxDonation: found.most,
      },
      hints: found.hint ? [{ text: found.hint, icon: "Information", color: "info" }] : [],
      quickAmounts: found.quickAmounts,
    };
  });

  router.on<typeof api.initiateDirectDonation>(
    "POST",
    `${CHARITIES}/[id]/donations/initiate`,
    ({ params, body, customer }) => {
      const receiver = findCharity(params.id);
      return askToPay(customer, checkAmount(body.amount, receiver), receiver);
    },
  );

  router.on<typeof api.initiateCampaignDonation>(
    "POST",
    `${CAMPAIGNS}/[id]/donations/initiate`,
    ({ params, body, customer }) => {
      const campaign = findCampaign(params.id);
      if (campaign.state === "PAST") throw new Refusal("این پویش پایان یافته است.", 409, "CAMPAIGN_ENDED");
      // The limits are the campaign's own, not its charity's; the charity is looked up to be named
      // as the receiver.
      return askToPay(customer, checkAmount(body.amount, campaign), findCharity(campaign.charityId), campaign);
    },
  );
}
