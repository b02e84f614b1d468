using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What the screens show of a pair of gloves, or of other gear of which every piece is one of its own.</summary>
/// <param name="Level">As it is read: "Lv. 4".</param>
/// <param name="ATK">A share, like <paramref name="HP"/> and <paramref name="SkillBoost"/>.</param>
sealed record GearPiece(
    string Uid, string Picture, string Name, ItemRarity Rarity, string Level, double ATK, double HP, string Skill, string SkillIcon, double SkillBoost)
{
    /// <summary>How often it was enhanced, where that is counted beside the level.</summary>
    public int Enhanced { get; init; }

    /// <summary>0 where the level does not rise.</summary>
    public int MaxLevel { get; init; }

    /// <summary>Whom it was made for; empty when it suits all.</summary>
    public string Hero { get; init; } = "";

    /// <summary>What the boost raises, as it is read.</summary>
    public string SkillDamage => string.Format(LanguageUtils.GetLocalizeShort("skill_damage", LanguageCategory.Loadout), Skill);

    public static GearPiece Of(HelmetModel helmet) => new(
        helmet.m_Uid, $"Images/UI/Gear/helmet/{helmet.m_Namecode}", LanguageUtils.GetLocalizeShort(helmet.m_Namecode, LanguageCategory.Helmet),
        helmet.m_Rarity, LanguageUtils.WriteLevel(helmet.m_Level), helmet.m_ATK, helmet.m_HP,
        LanguageUtils.GetLocalizeShort(helmet.m_SkillNameBoost, LanguageCategory.Helmet),
        DBHelper.LoadIconHeroSkill(helmet.m_SkillNameBoost), helmet.m_SkillBoostValue)
    {
        Hero = helmet.m_HeroNamecode, MaxLevel = helmet.m_MaxLevel,
    };

    public static GearPiece Of(GlovesModel gloves) => new(
        gloves.uid, $"Images/UI/Gear/gloves/{gloves.m_Namecode}", LanguageUtils.GetLocalizeShort(gloves.m_Namecode, LanguageCategory.Gloves),
        gloves.m_Rarity, LanguageUtils.WriteLevel(gloves.m_Level), gloves.m_ATK, gloves.m_HP,
        LanguageUtils.GetLocalizeShort(gloves.m_SkillNameBoost, LanguageCategory.Skill), $"Images/UI/Skill/{gloves.m_SkillNameBoost}", gloves.m_SkillBoostValue)
    {
        Enhanced = gloves.m_EnhanceLevel,
    };
}

/// <summary>A piece in a list.</summary>
sealed class GearPieceCell : BaseSlotItem
{
    const float Side = 96;

    readonly Label txtEnhanceLevel = new("", Theme.Amount.Sized(20).In(Theme.Gold)) { Anchor = At.UpperRight, Position = new(-6, 2) };
    readonly Avatar imgHero = new(size: 38) { Anchor = At.UpperRight, Position = new(6, -8), IsTouchable = false, Active = false };

    public GearPieceCell() : base(Side)
    {
        Height = Side; // the gold under a chosen one must not move its row
        Compose(txtEnhanceLevel, imgHero);
    }

    public void Show(GearPiece piece)
    {
        ShowItemOnly(piece.Picture, (int)piece.Rarity);
        Tag($"{piece.Level}");
        txtEnhanceLevel.Text = piece.Enhanced > 0 ? $"+{piece.Enhanced}" : "";
        imgHero.Active = piece.Hero != "";
        imgHero.LoadAvatar(piece.Hero);
    }

    /// <summary>There is room for one more.</summary>
    public void ShowRoom(EquipmentType type)
    {
        Name = "";
        ShowEmpty($"Images/Equipment/Icon/{type}");
        txtEnhanceLevel.Text = "";
        imgHero.Active = false;
    }
}

/// <summary>All pieces of a kind, to be scrolled.</summary>
sealed class GearGrid : Scroll
{
    const int Columns = 5, RowsInSight = 3;

    public GearGrid()
    {
        (Stretch, Margin) = (Stretch.Both, new(-6, 0));
        Add(Cells);
    }

    public Grid Cells { get; } = new(Columns, gapX: 10, gapY: 20) { Width = 536, Anchor = At.Top, Align = At.UpperLeft, Padding = new(8, 12) };

    /// <summary>Places without a piece stay pale, so that the page is never bare.</summary>
    /// <param name="show">Adds to the cell what the page tells of the piece with this number.</param>
    public void Show(EquipmentType type, IReadOnlyList<GearPiece> pieces, Action<GearPieceCell, int> show)
    {
        int rows = Math.Max(RowsInSight, (pieces.Count + Columns - 1) / Columns);
        Cells.Fill(Enumerable.Range(0, rows * Columns), (GearPieceCell cell, int number) =>
        {
            bool isFree = number >= pieces.Count;
            (cell.Alpha, cell.IsTouchable) = (isFree ? 0.45f : 1, !isFree);
            if (isFree)
            {
                cell.ShowRoom(type);
                return;
            }
            cell.Show(pieces[number]);
            show(cell, number);
        });
    }
}

/// <summary>One piece in the light, with its name and its two main stats.</summary>
sealed class GearStage : Showcase
{
    readonly BaseSlotItem plate = new(178, iconPart: 136 / 178f) { Position = new(16, 19), IsTouchable = false };
    readonly Image letter = new(Rarity.Letter(0)) { Size = new(29, 40), Position = new(214, 22) };
    readonly Label name = new("", Theme.Title.Sized(26)) { Position = new(252, 22), Size = new(266, 40) };
    readonly Label level = new("", Theme.Warm.Sized(22)) { Position = new(214, 68), Size = new(140, 34) };
    readonly Label rarity = new("", Theme.Title.Sized(19)) { Position = new(356, 68), Size = new(156, 34), Align = At.Right };
    readonly Avatar imgHero = new(size: 60) { Position = new(142, 143), IsTouchable = false };
    readonly Label attack = Share(), health = Share();

    public GearStage()
    {
        (Stretch, Height, RaysAt) = (Stretch.Width, 216, new(0.2f, 0.5f));
        Compose(plate, imgHero, letter, name, level, rarity, StatLine(HeroMainStat.ATK, attack, y: 110), StatLine(HeroMainStat.HP, health, y: 154));
    }

    public void Show(GearPiece piece)
    {
        Color color = Rarity.Color((int)piece.Rarity);
        plate.Show(piece.Picture, (int)piece.Rarity);
        letter.Show(Rarity.Letter((int)piece.Rarity));
        imgHero.Active = piece.Hero != "";
        imgHero.LoadAvatar(piece.Hero);
        (name.Text, name.Style) = (piece.Enhanced > 0 ? $"{piece.Name} +{piece.Enhanced}" : piece.Name, name.Style.In(color));
        (rarity.Text, rarity.Style) = ($"Default/{piece.Rarity}", rarity.Style.In(color));
        level.Text = piece.MaxLevel > 0 ? $"{piece.Level}/{piece.MaxLevel}" : piece.Level;
        (attack.Text, health.Text) = (ItemEffect.WriteShare(piece.ATK), ItemEffect.WriteShare(piece.HP));
    }

    /// <summary>It is new, or has just grown.</summary>
    public void Celebrate()
    {
        foreach (UiNode part in (UiNode[])[plate, attack, health]) part.Swell(1.16f);
    }

    static Label Share() => new("", Theme.Title.Sized(24).In(Theme.Gold));

    static Row StatLine(HeroMainStat stat, Label value, float y) => new(gap: 8)
    {
        Position = new(212, y), Size = new(300, 40),
        Content = [new Image($"icons/stats/{stat}") { Size = new(38) }, new Label($"Loadout/short_{stat}", Theme.Title.Sized(22)) { Stretch = Stretch.Width }, value],
    };
}
