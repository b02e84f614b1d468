namespace Velduran;

/// <summary>A place in the story, and how the battle there stands.</summary>
sealed class StoryModeChapterData
{
    public int world_id = 1;
    public int level = 1;
    public int chapter = 1;
    public bool is_wave_boss;

    /// <summary>The boss won: its chapter repeats the waves before it until the player tries again.</summary>
    public bool loop_normal_wave;

    public void MoveTo(int world, int level, int chapter) => (world_id, this.level, this.chapter) = (world, level, chapter);

    public void SaveStoryModeChapter(int world, int level, int chapter, bool loop_normal_wave, bool is_boss_wave)
    {
        MoveTo(world, level, chapter);
        this.loop_normal_wave = loop_normal_wave;
        is_wave_boss = is_boss_wave;
    }
}
