namespace Velduran;

/// <summary>
/// The player has gone on elsewhere, and the game server has that progress. What it has beyond this device's comes by itself; if both
/// have something that the other lacks, the player chooses.
/// </summary>
static class OtherDevice
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    /// <summary>For a game that has begun before the server said so. Once is enough: the next start asks again.</summary>
    public static bool TryAsk()
    {
        Asked asked = GameSession.Current.Get<Asked>();
        if (asked.IsDone || APIHelper.OtherProgress == null) return false;
        asked.IsDone = true;
        TakeOver().Forget();
        return true;
    }

    /// <summary>False when this device's progress goes on, or the player has not decided.</summary>
    public static async Task<bool> Wins()
    {
        if (APIHelper.OtherProgress is not { } progress) return true;
        LinkFBResult choice = await PopupLinkFB.ShowOtherDeviceAsync(progress);
        if (choice != LinkFBResult.None && GameStart.IsEarlier(GameStart.OfFormerSave, GameStart.ToldWith(progress))) GamePlayerPrefs.DeleteKey(GamePlayerPrefs.PREF_FORMER_SAVE); // one question is enough
        if (choice == LinkFBResult.OverrideServer)
        {
            APIHelper.KeepDevice(progress);
            await TellWhatWasKept();
        }
        return choice == LinkFBResult.SyncServer;
    }

    /// <summary>Until the record arrives, the server has rows of both adventures: another device would take a mixture. What takes longer stays in the queue.</summary>
    public static Task TellWhatWasKept() =>
        PopupLoading.While(Task.WhenAny(UpdateTaskMgr.getInstance().TellEverything(), Task.Delay(patience)), "Common/saving");

    static async Task TakeOver()
    {
        if (!await Wins()) return;
        string token = APIHelper.GetPlayerToken();
        var save = await PopupLoading.While(APIHelper.FetchSave(token));
        if (!save.ok)
        {
            ErrorMgr.ShowErrorCode(save.error_code);
            return;
        }
        GameSession.Current.BeginAnew(() =>
        {
            APIHelper.TakeSave(token, save.reply!.data!); // if it cannot be stored, the next login asks again
            return new SceneSplash();
        });
    }

    sealed class Asked
    {
        public bool IsDone;
    }
}
