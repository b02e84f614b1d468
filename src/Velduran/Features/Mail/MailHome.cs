using Velduran.Engine;

namespace Velduran;

/// <summary>The menu's ways to the mailbox and to the gift codes, and the postman's round.</summary>
static class MailHome
{
    const float SecondsBetweenRounds = 300;

    public static readonly HomeFeature Mailbox = new(HomePlace.Mail)
    {
        Open = static () => PopupMailBox.getInstance().Show(),
        Notice = static () => Badges.NoticeIf(MailUtils.ShouldNoticeMail()),
        OnStart = static () => SceneHome.instance?.Add(new Postman()),
    };

    public static readonly HomeFeature GiftCode = new(HomePlace.GiftCode) { Open = static () => PopupGiftCode.getInstance().Show() };

    /// <summary>Asks the server for letters, and shows what has come.</summary>
    public static async Task CheckMail()
    {
        if (await MailUtils.LoadMail()) ReloadMail();
    }

    /// <summary>After any change: the mailbox, the open letter and the dots follow.</summary>
    public static void ReloadMail()
    {
        NotificationCenter.PostNotification(null, GameEvent.MAIL_RELOAD);
        SceneHome.instance?.CheckNotiFeatures();
    }

    /// <summary>What came of a claim. It is paid and saved by now.</summary>
    public static async Task ShowClaim(V2_MailReceiveRewardResponse paid)
    {
        ReloadMail();
        if (paid.success == 0)
        {
            Toast.showToast(paid.error_code == ErrorCode.GIFT_UNKNOWN ? ErrorMgr.getErrorCodeString(paid.error_code) : "Mail/too_late");
            return;
        }
        Claiming.TellPaid();
        await RewardShower.ShowReward(paid.data);
    }

    public static void Delete(params IEnumerable<DBMail> mails)
    {
        MailUtils.Delete(mails);
        SoundConfig.getInstance().PlaySoundLetterAway();
        ReloadMail();
    }

    sealed class Postman : Component
    {
        protected override void Enabled() => Start(MakeRounds());

        /// <summary>The server gets to know a new guest only after some seconds.</summary>
        static IEnumerator<Wait> MakeRounds()
        {
            while (true)
            {
                while (!APIHelper.IsLoggedIn()) yield return Wait.RealSeconds(1);
                CheckMail().Forget();
                yield return Wait.RealSeconds(SecondsBetweenRounds);
            }
        }
    }
}
