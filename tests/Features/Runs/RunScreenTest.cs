using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The home screen of a player who has won the first world, and what it takes to play a run there by taps.</summary>
public abstract class RunScreenTest : ScreenTest
{
    protected RunScreenTest()
    {
        Dice.Fix(7);
        RunSample.MakePlayer();
    }

    private protected static GameDataManager Run => GameDataManager.getInstance();

    private protected static DBGameData Record => DBHelper.GetGameData()!;

    private protected static BattleController Battle => InGameBase.instance!.m_BattleController;

    /// <summary>The page of cards that is open.</summary>
    private protected static Popup? Choice =>
        new Popup?[] { PopupPerkStart.Existing, PopupPerkLevelUp.Existing, PopupPerkInstant.Existing }.FirstOrDefault(popup => popup is { IsShown: true });

    private protected static bool IsSummaryShown => UIMissionComplete.Existing is { IsShown: true };

    private protected static (PerkType, int)[] OwnedNow => [.. Run.m_ListPerks.Concat(Run.m_ListPassivePerks).Select(perk => (perk.m_PerkName, perk.currentStacking))];

    private protected void OpenHome()
    {
        SceneConfig.LoadScene(new SceneHome());
        Wait(0.3f);
    }

    private protected void Begin(Func<bool> prepare)
    {
        if (SceneHome.instance == null) OpenHome();
        Assert.True(prepare());
        PerkRun.Begin();
        Until(() => Battle.Mode is RunBattle);
    }

    /// <summary>What the next start does with a run that was cut off, also in a session that comes after this test's own.</summary>
    private protected static void GoOnWithRun()
    {
        SceneConfig.LoadScene(new SceneHome());
        for (int step = 0; step < 200 && Battle.Mode is not RunBattle; step++) GameSession.Current.Stage.Advance(0.02f);
    }

    private protected void Until(Func<bool> isSo, float seconds = 30)
    {
        for (float time = 0; !isSo(); time += 0.02f)
        {
            Assert.True(time < seconds, "It did not come to that in time.");
            stage.Advance(0.02f);
        }
    }

    private protected static ItemPerk[] CardsOf(Node choice) => [.. choice.Below<ItemPerk>()!.Parent!.Children.OfType<ItemPerk>().Where(card => card.Active)];

    private protected void PickFirstCard()
    {
        Popup choice = Choice!;
        Wait(0.5f);
        Assert.True(Finger.Tap(CardsOf(choice)[0]));
        Until(() => !choice.IsShown);
    }

    /// <summary>Ends the session, which writes them.</summary>
    private protected string Reports()
    {
        session.Restart();
        return File.ReadAllText(Path.Combine(session.Folder, "events.log"));
    }

    private protected void TapWhenCalm(Node screen, string name)
    {
        Wait(0.5f);
        Assert.True(Tap(screen, name), name);
    }

    /// <summary>Every monster falls as it comes, of every choice the first card is taken, and the merchant and the boost are passed by.</summary>
    private protected void WinUntil(Func<bool> isSo) => Until(() =>
    {
        if (isSo()) return true;
        if (Choice != null) PickFirstCard();
        else if (PopupLuckyWheel.Existing is { IsShown: true } wheel) TapWhenCalm(wheel, "btnContinue");
        else if (PopupBlackMarket.Existing is { IsShown: true } market) TapWhenCalm(market, "btnMoveOn");
        else if (PopupAdBoost.Existing is { IsShown: true } boost) TapWhenCalm(boost, "btnClose");
        else if (stage.Clock.Scale > 0) Battle.listAliveEnemy.Find(enemy => enemy.IS_ALIVE)?.DoDie();
        return false;
    }, seconds: 300);

    private protected void CollectAndGoHome()
    {
        Wait(3.5f);
        Assert.True(Tap(UIMissionComplete.getInstance(), "btnContinue"));
        Until(() => Battle.Mode is StoryBattle);
    }
}
