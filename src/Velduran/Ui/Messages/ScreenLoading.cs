using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Over the land while the game starts or begins anew: the logo, how far it is, and a tip to read meanwhile.</summary>
sealed class ScreenLoading : UiNode
{
    const int Tips = 10;
    const float TipSeconds = 4, TipFade = 0.2f;

    /// <summary>Parts of the bar a second and a frame: it never jumps, not even while the computer is still busy.</summary>
    const float Fastest = 1.1f, MostAtOnce = 0.05f;

    readonly Image logo = new("ui/logo") { Width = 580, Anchor = At.Top };
    readonly FillBar bar = new(Style.Yellow) { Size = new(480, 42), Anchor = At.Bottom, Position = new(0, -152), Letters = Theme.Amount.Sized(22) };
    readonly Label tip = new("", Theme.Warm.Sized(20)) { Width = 580, Anchor = At.Bottom, Position = new(0, -96), Align = At.Middle };
    float progress;
    bool hasTips = true;

    public ScreenLoading()
    {
        Stretch = Stretch.Both;
        Compose(
            new Rays(900, alpha: 0.5f) { Anchor = At.Top, Position = new(0, -210) }, logo,
            new Area(Color.Transparent, Theme.Plum * 0.95f) { Stretch = Stretch.Width, Height = 290, Anchor = At.LowerLeft }, bar, tip);
    }

    public bool IsFull => bar.Part >= 1;

    public bool ShowsBar { set => bar.Active = value; }

    /// <summary>What is being done. Given from the beginning, it stands in place of the tips.</summary>
    public string Status { set => (tip.Text, hasTips) = (value, false); }

    /// <summary>Changes the scene behind this screen, where the player is to see that the game begins anew.</summary>
    /// <param name="m_ShowBanner">The screen stays a second longer.</param>
    public static void LoadScene(string sceneName, bool m_ShowBanner = false)
    {
        if (SingletonObject<Cover>.Existing == null) SingletonObject<Cover>.getInstance().Change(sceneName, m_ShowBanner ? 1.5f : 0.5f);
    }

    /// <summary>From 0 to 1; the bar follows at its own pace.</summary>
    public void UpdateProgress(float prg) => progress = prg;

    protected override void EveryFrame()
    {
        bar.Part = Math.Min(progress, bar.Part + Math.Min(MostAtOnce, Fastest * Clock.RealDelta));
        bar.Write($"{bar.Part * 100:0}%");
    }

    protected override void Created()
    {
        logo.Position = new(0, 120);
        if (!hasTips) return; // it follows the start, where the logo has landed already
        logo.Position = new(0, -260);
        logo.MoveTo(new(0, 120), 0.8f, Ease.OutBounce);
        Start(ShowTips());
    }

    IEnumerator<Wait> ShowTips()
    {
        for (int next = Random.Shared.Next(Tips); ; next++)
        {
            tip.Text = $"Default/loading_tip_{next % Tips + 1}";
            tip.FadeTo(1, TipFade).InRealTime();
            yield return Wait.RealSeconds(TipSeconds - TipFade);
            tip.FadeTo(0, TipFade).InRealTime();
            yield return Wait.RealSeconds(TipFade);
        }
    }

    /// <summary>Outlives the scene that it covers.</summary>
    sealed class Cover : Canvas
    {
        const float BeforeLoading = 1.75f, Halfway = 0.6f, BelowGround = 336;

        readonly ScreenLoading screen = new();

        public Cover() : base(nameof(ScreenLoading), (int)PopupOrder.Loading)
        {
            (Blocks, HidesTheRest) = (true, true);
            var hero = new Figure("Knight") { InRealTime = true };
            Add(new Land(ArtStore.Shared.Maps[0], pointsPerUnit: 84) { Stretch = Stretch.Width, Height = 2 * Reference.Y, Anchor = At.Bottom, GroundLine = 2 * Reference.Y - BelowGround });
            Add(new Scenery(pointsPerUnit: 222)
            {
                Stretch = Stretch.Both, Margin = new(0, 0, 0, BelowGround), Clips = false, Actors = [new Node { hero, new AutoLoopAnim { anim_loop = "run" } }],
            });
            Add(screen);
        }

        public void Change(string scene, float staysFor) => Start(Load(scene, staysFor));

        protected override bool BackPressed() => true;

        IEnumerator<Wait> Load(string scene, float staysFor)
        {
            screen.UpdateProgress(Halfway);
            yield return Wait.RealSeconds(BeforeLoading);
            SceneConfig.LoadSceneAsync(scene, part => screen.UpdateProgress(MathHelper.Lerp(Halfway, 1, part)), finish: null);
            yield return Wait.Until(static () => !SceneConfig.IsLoading);
            yield return Wait.RealSeconds(staysFor);
            Destroy();
        }
    }
}
