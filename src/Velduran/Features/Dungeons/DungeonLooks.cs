namespace Velduran;

/// <summary>The names of what is seen and read of a dungeon.</summary>
static class DungeonLooks
{
    extension(DungeonKind kind)
    {
        public string Title => $"Dungeon/{kind.Mode}";

        public string About => $"Dungeon/info_{kind.Mode}";

        public string NoKeyLeft => $"Dungeon/not_enough_dungeon_{kind.Mode}_key";

        public string Icon => GameFeaturesUtils.GetFeatureImage(kind.Feature);

        public string KeyIcon => $"Images/UI/key_{kind.Mode}";

        public string PrizeIcon => kind.Prize == RewardType.gloves ? "Images/Equipment/Icon/gloves" : RewardLook.Of(new() { type = kind.Prize }).Picture;

        /// <summary>Those held, of those that a day brings: "1/2".</summary>
        public string KeyCount => $"{kind.Keys}/{DBHelper.GetDungeonDailyKey(kind.Mode)}";
    }

    /// <summary>One of the dungeons' texts with its gap filled.</summary>
    public static string Text(string name, object value) => string.Format(LanguageUtils.GetLocalizeShort(name, LanguageCategory.Dungeon), value);
}
