using Velduran.Engine;

namespace Velduran;

/// <summary>A place for the picture of one perk.</summary>
sealed class PerkImage : UiNode
{
    readonly Image picture = new("perks/slot") { Stretch = Stretch.Both, Active = false };

    public PerkImage(float size)
    {
        (Size, picture.Margin) = (new(size), size * 0.08f);
        Compose(new Image("perks/slot") { Stretch = Stretch.Both }, picture);
    }

    public PerkType m_CurrentPerkName { get; private set; } = PerkType.None;

    /// <summary>None leaves it empty.</summary>
    public void SetImage(PerkType perkType)
    {
        if (perkType == m_CurrentPerkName) return;
        (m_CurrentPerkName, picture.Active) = (perkType, perkType != PerkType.None);
        if (picture.Active) picture.Show(GameDataManager.GetPerkImg(perkType));
    }
}

/// <summary>How far a perk has risen: five stars, or the one of a super perk.</summary>
sealed class PerkStars : Row
{
    const float BlinkSeconds = 0.5f, LightSeconds = 0.1f;

    readonly Image[] m_ActiveStars;
    readonly UiNode[] places;
    readonly Image super;
    Image[] m_AppliedStar = [];

    public PerkStars(float size) : base(gap: 0)
    {
        m_ActiveStars = [.. Enumerable.Range(0, PerkModel.MostLevels).Select(_ => new Image("ui/star_on") { Stretch = Stretch.Both })];
        places = [.. m_ActiveStars.Select(star => new UiNode { Size = new(size), Content = [new Image("ui/star_off") { Stretch = Stretch.Both }, star] })];
        Height = size;
        Compose([.. places, super = new("perks/star_super") { Size = new(size), Scale = new(1.4f) }]);
    }

    /// <param name="gain">So many after those of the level are to be won, and blink.</param>
    public void Show(PerkModel? perk, int level, int gain = 0)
    {
        super.Active = perk is { IsSuper: true };
        foreach ((int index, Image star) in m_ActiveStars.Index())
        {
            star.StopMotions();
            (places[index].Active, star.Active, star.Alpha, star.Scale) = (perk is { HasLevels: true }, index < level + gain, 1, new(1));
        }
        m_AppliedStar = [.. m_ActiveStars.Skip(level).Take(gain)];
        foreach (Image star in m_AppliedStar) star.FadeTo(0.15f, BlinkSeconds).Repeat(swings: true).InRealTime();
    }

    /// <summary>Those that blink are won, one after the other.</summary>
    public void Light()
    {
        foreach ((int index, Image star) in m_AppliedStar.Index())
        {
            star.StopMotions();
            (star.Alpha, star.Scale) = (0, new(2.2f));
            star.Begin().Wait(index * LightSeconds).FadeTo(1, LightSeconds).ScaleTo(1, 3 * LightSeconds, Ease.OutBack).InRealTime();
        }
    }
}

/// <summary>An owned perk with its stars, or the empty place for one.</summary>
sealed class PerkLevelInfo : Column
{
    readonly PerkImage m_PerkImage;
    readonly PerkStars stars;
    int level;

    public PerkLevelInfo(float size, bool showsStars = true) : base(gap: 2)
    {
        Align = At.Middle;
        Compose(m_PerkImage = new(size), stars = new(size / PerkModel.MostLevels) { Active = showsStars });
        stars.Show(null, 0);
    }

    /// <summary>True when it has changed.</summary>
    public bool SetPerkInfo(PerkModel? perk)
    {
        (PerkType kind, int stack) = (perk?.m_PerkName ?? PerkType.None, perk?.currentStacking ?? 0);
        if (kind == m_PerkImage.m_CurrentPerkName && stack == level) return false;
        m_PerkImage.SetImage(kind);
        stars.Show(perk, level = stack);
        return true;
    }
}

/// <summary>All perks of the run as they are now: a row of weapons and skills, and one of passive perks.</summary>
sealed class OwnedPerks : Column
{
    const int InRow = 6;

    readonly GameDataManager run = GameDataManager.getInstance();
    readonly PerkLevelInfo[] active, passive;

    /// <param name="slot">The size of each picture.</param>
    public OwnedPerks(float slot, bool showsStars) : base(Theme.Gap)
    {
        (active, passive) = (NewRow(), NewRow());
        Compose(new Row(Theme.Gap) { Content = active }, new Row(Theme.Gap) { Content = passive });

        PerkLevelInfo[] NewRow() => [.. Enumerable.Range(0, InRow).Select(_ => new PerkLevelInfo(slot, showsStars))];
    }

    /// <summary>Where this perk is, or would come to; nowhere for a supply.</summary>
    public UiNode? PlaceOf(PerkModel perk)
    {
        if (perk.m_Category == PerkCategory.Supply) return null;
        (PerkLevelInfo[] row, List<PerkModel> owned) = perk.IsActiveKind ? (active, run.m_ListPerks) : (passive, run.m_ListPassivePerks);
        int place = owned.FindIndex(each => each.m_PerkName == perk.m_PerkName || perk.m_PerkCondition.Contains(each.m_PerkName));
        return row.ElementAtOrDefault(place < 0 ? owned.Count : place);
    }

    protected override void Enabled()
    {
        base.Enabled();
        Populate(swells: false);
    }

    protected override void EveryFrame() => Populate(swells: true);

    void Populate(bool swells)
    {
        for (int i = 0; i < InRow; i++)
        {
            Show(active[i], i < run.m_ListPerks.Count ? run.m_ListPerks[i] : null);
            Show(passive[i], i < run.m_ListPassivePerks.Count ? run.m_ListPassivePerks[i] : null);
        }

        void Show(PerkLevelInfo place, PerkModel? perk)
        {
            if (place.SetPerkInfo(perk) && swells) place.Swell(1.3f);
        }
    }
}
