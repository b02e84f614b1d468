using static Velduran.Routes;

namespace Velduran;

/// <summary>Letters with gifts: a welcome, thanks for purchases, and what a season of the arena paid.</summary>
sealed partial class LocalServer
{
    /// <summary>A letter that seems to be on its way for longer was sent while the clock ran ahead, and comes at once.</summary>
    static readonly TimeSpan kept = TimeSpan.FromDays(30);

    static readonly Dictionary<string, OfferData> shippedCodes = new()
    {
        ["SANDWICH"] = new() { ruby = 50, keys = { ["silver"] = 1 } },
        ["VELDURAN"] = new() { ruby = 100 },
        ["LOSTCROWN"] = new() { keys = { ["gold"] = 1 } },
    };

    /// <summary>The king's letter names the code in the player's language.</summary>
    static string InEnglish(string code) => code == "SANDUICHE" ? "SANDWICH" : code;

    void AddMailRoutes()
    {
        ForPlayers(POST, API_V2_GET_MAIL, GetMail);
        ForPlayers(POST, API_V2_READ_MAIL, request => Mark("is_read", request));
        ForPlayers(POST, API_V2_CLAIM_MAIL_REWARD, request => Mark("is_claimed", request));
        ForPlayers(POST, API_V2_CLAIM_ALL_MAIL, request => Mark("is_claimed", request));
        ForPlayers(POST, API_V2_DELETE_MAIL, request => Mark("is_deleted", request));
        ForPlayers(POST, API_V2_ADD_PURCHASE_REWARD, ThankForPurchase);
        ForPlayers(POST, API_V2_GET_GIFT_CODE, ClaimGiftCode);
    }

    void Welcome(string player) => Send(player, "Mail/welcome_title", "Mail/welcome_text", clock.Now,
        [new() { item_type = nameof(RewardType.ruby), amount = 100 }, new() { item_type = nameof(RewardType.gold), amount = 500 }]);

    BaseResponse ThankForPurchase(Request request)
    {
        var thanks = request.Read<PurchaseRewardData>();
        if (thanks.uid != "" && Saved<PurchaseRewardData>("thanks", thanks.uid) != null) return Done;
        if (thanks.uid != "") Save("thanks", thanks.uid, request.Player, "{}"); // that it came is all that is ever asked
        if (thanks.rewards?.GetListItems() is { Count: > 0 } gift)
            Send(request.Player, "Mail/thanks_title", "Mail/thanks_text", clock.Now.AddMinutes(thanks.delay), [.. gift.Select(Config)]);
        return Done;
    }

    static ItemRewardDataConfig Config(ItemRewardData item) => new()
    {
        item_type = item.type == RewardType.shard ? item.subValue + "_shard" : item.type.ToString(),
        name_code = item.e_name_code,
        amount = item.count,
        level = item.level,
        rarity = item.rarity,
    };

    /// <summary>The player's record remembers letters by their ids, so a new file must not count from the beginning.</summary>
    void Send(string player, string title, string content, DateTime arrives, List<ItemRewardDataConfig> gift)
    {
        long seconds = (long)(clock.Now - Season.First).TotalSeconds;
        long id = Math.Max(seconds, 1 + file.Number("select max(id) from ServerLetter"));
        file.Keep(new ServerLetter { id = (int)id, owner = player, title = title, content = content, arrives = arrives, gift = gift });
        file.Run("delete from ServerLetter where owner = ? and is_claimed = 1 and arrives < ?", player, clock.Now - kept);
    }

    V2_GetMailResponse GetMail(Request request)
    {
        SettleArenaSeason(request.Player);
        DateTime now = clock.Now;
        return new()
        {
            success = 1,
            data =
            [
                .. file.All<ServerLetter>("owner = ? and is_deleted = 0 and (arrives <= ? or arrives > ?)", request.Player, now, now + kept).Where(letter => EndOf(letter, now) > now).Select(letter => new DBMail
                {
                    id = letter.id,
                    email_type = letter.gift.Count > 0 ? MailUtils.GiftMail : 0,
                    title = LanguageUtils.GetLocalizeShort(letter.title, ""),
                    content = LanguageUtils.GetLocalizeShort(letter.content, ""),
                    createdAt = letter.arrives,
                    expire_time = DateTime.SpecifyKind(EndOf(letter, now), DateTimeKind.Utc),
                    receiver_id = request.Player,
                    is_read = letter.is_read ? 1 : 0,
                    is_claimed = letter.is_claimed ? 1 : 0,
                    gift = letter.gift,
                }),
            ],
        };
    }

    /// <summary>A gift waits for its player, however long he is away.</summary>
    static DateTime EndOf(ServerLetter letter, DateTime now) => (letter is { is_claimed: false, gift.Count: > 0 } ? now : letter.arrives) + kept;

    BaseResponse Mark(string column, Request request)
    {
        foreach (int id in request.Read<Letters>().Ids)
            file.Run($"update ServerLetter set {column} = 1 where id = ? and owner = ?", id, request.Player);
        return Done;
    }

    /// <summary>Further codes may lie beside the server's file, as in {"HELLO": {"ruby": 100}}. The game tells when one was used.</summary>
    V2_GetGiftCodeResponse ClaimGiftCode(Request request)
    {
        string code = InEnglish(request.Read<GetGiftCodeData>().giftcode);
        var codes = OwnFile<Dictionary<string, OfferData>>("gift_codes.json") ?? [];
        if (!codes.TryGetValue(code, out OfferData? reward) && !shippedCodes.TryGetValue(code, out reward)) throw new Refusal();
        if (AllSaved<DBPlayerGiftCode>("gift_code", request.Player).Exists(used => used.name_code == code && used.is_receive)) throw new Refusal(ErrorCode.GIFT_CODE_USED);
        return new() { success = 1, data = new() { giftcode = code, reward = reward } };
    }

    /// <summary>One or several, as the request has it.</summary>
    sealed record Letters(int email_id, List<int>? email_ids)
    {
        public List<int> Ids => email_ids ?? [email_id];
    }
}
