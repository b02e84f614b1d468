using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>The player's other heroes, in the battles to which they come along.</summary>
sealed class CompanionHeroManager(BattleController director, GameCameraController camera) : IBattleListener
{
    const float Size = 0.86f, RoomBehindLast = 0.6f;

    /// <summary>Behind the hero, in two rows; the view moves back for them.</summary>
    static readonly Vector2[] m_ListHeroHolder =
    [
        new(-0.95f, 0.35f), new(-1.4f, -0.4f), new(-2.05f, 0.35f), new(-2.5f, -0.4f),
        new(-3.15f, 0.35f), new(-3.6f, -0.4f), new(-4.25f, 0.35f), new(-4.7f, -0.4f),
    ];

    public List<HeroController> m_ListHeroes { get; } = [];

    void IBattleListener.BattleSpawned() => LoadListHero(director.Mode.Companions);

    /// <summary>Each strikes with the attack that the player has now. Who finds no place stays at home.</summary>
    public void LoadListHero(IEnumerable<HeroModel> models)
    {
        ClearListHero();
        double attack = GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStat(HeroMainStat.ATK);
        foreach ((HeroModel model, Vector2 place) in models.Zip(m_ListHeroHolder))
        {
            HeroModel data = model.CalcStats();
            (data.m_Dmg, data.m_MoveSpeed) = (attack, 0);
            var companion = new HeroController(data);
            companion.Node.Scale = new(Size);
            companion.Accompany(director.hero, place);
            m_ListHeroes.Add(companion);
        }
        camera.ShowBehind(RoomBehindLast - (m_ListHeroes.LastOrDefault()?.Node.Position.X ?? 0));
    }

    public void ClearListHero()
    {
        foreach (HeroController companion in m_ListHeroes.Where(static companion => !companion.IsGone)) companion.Node.Destroy();
        m_ListHeroes.Clear();
    }
}
