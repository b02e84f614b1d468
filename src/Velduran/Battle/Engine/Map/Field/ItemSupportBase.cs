using Newtonsoft.Json.Linq;
using Velduran.Engine;

namespace Velduran;

/// <summary>Something helpful that lies in a room until the hero touches it. What it gives is up to its kinds.</summary>
class ItemSupportBase : HeroZone
{
    const float Hop = 0.15f, HopSeconds = 0.7f;

    readonly Sprite sack = new("field/support") { Layer = BattleLayer.Fighters };

    public ItemSupportBase(ItemSupportModel data) : base("support", size: new(1, 0.6f))
    {
        m_ItemData = data;
        Add(new Shadow(0.7f));
        Add(new Node("sack") { sack });
    }

    public ItemSupportModel m_ItemData { get; }

    /// <summary>Who has touched it.</summary>
    public HeroController? m_Hero { get; private set; }

    /// <summary>Seen, and there to be touched.</summary>
    public bool IS_ACTIVE { get; private set; } = true;

    public bool IS_FINISH { get; private set; }

    public Action? m_OnFinish { get; set; }

    /// <summary>Writes down where it lies now.</summary>
    public virtual JObject UpdateData()
    {
        m_ItemData.m_Pos = Position;
        return JObject.Parse(m_ItemData.m_Data = m_ItemData.ToJSON());
    }

    /// <summary>Goes where its text says; with a broken one it stays.</summary>
    public virtual void ApplyData()
    {
        if (m_ItemData.ParseData(m_ItemData.m_Data)) Position = m_ItemData.m_Pos;
    }

    public virtual void OnHeroTrigger(HeroController hero) => m_Hero = hero;

    public virtual void OnFinish()
    {
        IS_FINISH = true;
        m_OnFinish?.Invoke();
    }

    /// <summary>One that may not show is finished at once.</summary>
    public virtual void DoAppear()
    {
        Active = IS_ACTIVE = CheckCanShow();
        (IS_FINISH, sack.Order) = (!IS_ACTIVE, BattleLayer.OrderAt(Position.Y));
    }

    public virtual bool CheckCanShow() => true;

    public virtual void DoDisappear()
    {
        (IS_ACTIVE, IS_FINISH) = (false, true);
        Destroy();
    }

    protected override void Created() => sack.Node.MoveTo(new(0, Hop), HopSeconds, Ease.InOutSine).Repeat(swings: true);

    protected override void HeroEntered(HeroController hero)
    {
        if (IS_ACTIVE) OnHeroTrigger(hero);
    }
}
