namespace Velduran;

/// <summary>A prize that is paid while a die or a wheel still keeps its secret: header and power plate give nothing away.</summary>
sealed class UntoldPrize
{
    BaseRewardData? prize;

    public static bool IsHeld => Current.prize != null;

    public static double Rubies => Current.prize?.ruby ?? 0;

    static UntoldPrize Current => GameSession.Current.Get<UntoldPrize>();

    /// <summary>The header takes no taps meanwhile: what it opens would lie under a page that cannot be closed yet.</summary>
    /// <param name="prize">None when the show leads to nothing.</param>
    public static void Hold(BaseRewardData? prize) => Set(prize, isShowRunning: true);

    public static void Reveal()
    {
        BaseRewardData? prize = Current.prize;
        LetGo();
        RewardShower.ShowReward(prize).Forget();
    }

    /// <summary>The show is over, and whoever ran it tells the prize in its own way.</summary>
    public static void LetGo() => Set(null, isShowRunning: false);

    static void Set(BaseRewardData? prize, bool isShowRunning)
    {
        (Current.prize, UIHeader.getInstance().IsTouchable) = (prize, !isShowRunning);
        NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);
    }
}
