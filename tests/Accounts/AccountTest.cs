using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Players who sign in and out as a tester does, with the mouse, through as many sessions as that takes.</summary>
public abstract class AccountTest : ScreenTest
{
    private protected static Stage Stage => GameSession.Current.Stage;

    /// <summary>Who plays, and enough of what they own to tell them from anybody else.</summary>
    private protected static string Belongings => string.Join(' ', [
        DBHelper.GetPlayerId(), $"{DBHelper.GetGameData()?.ruby}",
        .. DBHelper.GetListUnlockedHero().Select(hero => hero.m_NameCode).Order(),
        .. DBHelper.GetList<DBPlayerGloves>().Select(gloves => gloves.uid), .. DBHelper.GetList<DBPlayerHelmet>().Select(helmet => helmet.uid),
    ]);

    /// <summary>Takes the place of whoever played, as a guest whom the server knows.</summary>
    private protected static string NewPlayer(string hero, int ruby)
    {
        DBGameData record = SamplePlayer.At(1, 3, 5);
        string uid = record.playerUid;
        record.ruby = ruby;
        DBHelper.SaveBaseReward(new()
        {
            unlock_heros = [new() { uid = hero, playerUid = uid, hero_name_code = hero, level = 1 }],
            gloves = [new() { uid = $"gloves-of-{hero}", playerUid = uid }],
            helmet = [new() { uid = $"helmet-of-{hero}", playerUid = uid }],
        });
        GamePlayerPrefs.SetReloadPlayerData(0);
        DBHelper.PersitGameData();
        TellServer();
        return Belongings;
    }

    /// <summary>One whose whole progress lies on the server, under the practice account "Anna".</summary>
    private protected static string LinkedPlayer()
    {
        string anna = NewPlayer("Ninja", 7000);
        Assert.True(SignInAs("Anna").Result());
        TellServer();
        return anna;
    }

    private protected static Task<bool> SignInAs(string name, Func<Task<bool>>? sequence = null)
    {
        SignInService.Device = new PracticeSignIn { IsForEveryone = true };
        Task<bool> signingIn = (sequence ?? SignInSequence.Link)();
        Click<PopupLoginSelect>("btnPractice");
        ((TextField)Shown<PopupPracticeName>().Find("txtName")!).Text = name;
        Click<PopupPracticeName>("btnSignIn");
        return signingIn;
    }

    private protected static void TellServer() => Assert.True(UpdateTaskMgr.getInstance().TellEverything().Result());

    private protected static T Shown<T>() where T : SingletonPopup<T>, new()
    {
        Answers.PlayUntil(() => SingletonPopup<T>.Existing is { IsShown: true });
        return SingletonPopup<T>.Existing!;
    }

    /// <summary>As soon as nothing lies over it.</summary>
    private protected static void Click<T>(string button) where T : SingletonPopup<T>, new()
    {
        T popup = Shown<T>();
        Stage.Advance(0.3f);
        Answers.PlayUntil(() => Stage.Interface.Finger.Tap((UiNode)popup.Find(button)!));
    }

    private protected static void AssertTold(int error_code) =>
        Assert.Equal(ErrorMgr.getErrorCodeString(error_code), Shown<PopupMessage>().Below<MessageFrame>()!.Below<Column>()!.Below<Label>()!.Text);

    private protected static void ReachHome() => Answers.PlayUntil(() => SceneConfig.GetCurScene() == SceneConfig.SCENE_HOME);

    /// <summary>What a device without any progress gets for the token of this one.</summary>
    private protected string OnlyFromServer()
    {
        TellServer();
        session.Restart(() => Array.ForEach(Directory.GetFiles(session.Folder, DBService.DB_FILE_NAME + "*"), File.Delete));
        Assert.True(APIHelper.LoadPlayerData().Result().ok);
        return Belongings;
    }
}
