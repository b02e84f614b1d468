/*
 * Describes a tutorial step: the scene, action and target in columns, and the finer settings in a
 * nested object stored as JSON.
 */
namespace Velduran;

/// <summary>A step of a tutorial.</summary>
sealed class DBTutorialAction : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    /// <summary>
    /// Steps of the same tutorial share this number. The text code joins it with show_text from
    /// data: tutorial 3 with show_text 2 gives Tutorial/tut_3_2.
    /// </summary>
    [Code, NameOf(typeof(DBTutorial)), Text("Tutorial/tut_{0}_{data.show_text}")] public int tutorialId { get; set; }
    public string scene { get; set; } = "";
    public string action { get; set; } = "";
    public string target_name { get; set; } = "";
    [Json] public Dictionary<string, string> languages { get; set; } = [];
    /// <summary>
    /// The name in quotes differs from the property and is spelt this way on purpose of matching;
    /// correcting it here alone would lose the link to the stored data.
    /// </summary>
    [Json("db_tadata")] public DBTutorialActionData data { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class DBTutorialActionData
{
    [NameOf(typeof(TutorialStep))] public TutorialStep step { get; set; }
    [NameOf(typeof(TutorialGoal))] public TutorialGoal goal { get; set; }
    public float time_wait { get; set; }
    public string position { get; set; } = "";
    public int show_text { get; set; }
    public int btn_con { get; set; }
    public int hide_background { get; set; }
    public int pause_game { get; set; }
    public float time_force { get; set; }
}
