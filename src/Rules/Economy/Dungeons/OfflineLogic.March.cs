namespace Velduran;

/// <summary>
/// The march against the Ember Lord that is under way. One that is cut off, by closing the window or worse, ends with the next
/// start as if the player had run away then.
/// </summary>
static partial class OfflineLogic
{
    const string March = "balrog_march";

    /// <summary>Stores what the march has earned so far.</summary>
    /// <param name="onWheel">Where the wheel has stopped, while the player may still look for something better.</param>
    public static void KeepMarch(GlovesInTheMaking gloves, int wave, GloveBonusModel? onWheel = null)
    {
        List<GloveBonusModel> bonuses = [.. gloves.Bonuses];
        if (onWheel != null) bonuses.Add(onWheel);
        UserData.SetDataString(March, Json.Write(new MarchUnderWay { wave = wave, level = gloves.Level, grade = (int)gloves.Grade, bonuses = bonuses }));
        Keep();
    }

    /// <summary>Pays the march that was cut off, and answers what it came to; none when there was none.</summary>
    public static (int Wave, DBPlayerGloves Gloves, IReadOnlyList<GloveBonusModel> Bonuses)? EndLeftMarch()
    {
        if (UserData.GetDataString(March, "") is not { Length: > 0 } text || Json.Read<MarchUnderWay>(text) is not { } march) return null;
        var gloves = new GlovesInTheMaking(march.level, new(bonus_grade: march.grade));
        march.bonuses.ForEach(gloves.Take);
        return FinishChallengeBalrog(gloves).data is { gloves: [var paid] } ? (march.wave, paid, gloves.Bonuses) : null;
    }

    sealed class MarchUnderWay
    {
        public int wave, level, grade;
        public List<GloveBonusModel> bonuses = [];
    }
}
