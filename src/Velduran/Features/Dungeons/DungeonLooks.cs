namespace Velduran;

/// <summary>What is seen and read of every dungeon.</summary>
static class DungeonLooks
{
    extension(DungeonKind kind)
    {
        public string PrizeIcon => kind.Prize == RewardType.gloves ? "Images/Equipment/Icon/gloves" : RewardLook.Of(new() { type = kind.Prize }).Picture;

        /// <summary>Those held, of those that a day brings: "1/2".</summary>
        public string KeyCount => $"{kind.Keys}/{kind.KeysOfDay}";
    }

    /// <summary>One of the dungeons' texts with its gap filled.</summary>
    public static string Text(string name, object value) => string.Format(LanguageUtils.GetLocalizeShort(name, LanguageCategory.Dungeon), value);
}
