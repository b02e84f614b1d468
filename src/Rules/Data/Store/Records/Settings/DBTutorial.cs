namespace Velduran;

/// <summary>A tutorial and what starts it.</summary>
sealed class DBTutorial : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Code, NameOf(typeof(DBTutorialAction))] public int tutorialId { get; set; }
    [NameOf(typeof(GameFeature), typeof(LevelText), typeof(OtherTutorial))] public string name_code { get; set; } = "";
    public string trigger { get; set; } = "";
    [Json] public TutorialData data { get; set; } = new();

    public string getId() => id.ToString();
}

/// <summary>Those that are about no feature of the home screen.</summary>
enum OtherTutorial { Equipment, trigger_skin }

sealed class TutorialData
{
    public string condition { get; set; } = "";
    public List<int> condition_value { get; set; } = [];
}

/// <summary>Rows that are never played: the zones of a hand-built level show the words of their first step.</summary>
enum LevelText { tut_move, tut_run_next_room, tip_skills, tip_boss }
