/*
 * Fills two Field halves and two flags from the pair of teams given to Show, then slides the
 * halves together at the seam and stamps the versus sign as they meet. The pair stays in data1 and
 * data2, which the fight button passes to ArenaHome.Fight. The formation button opens
 * PopupArenaReformation with ReloadPlayerFormation as its callback, so a saved line-up is written
 * into data1 and redrawn while this page is up. Field lays out both teams with one sign, side,
 * which mirrors the player's half for the rival.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The last look before the ticket is spent: both teams face each other, and the player's can still be changed.</summary>
sealed class PopupArenaOpponentReview : SingletonPopup<PopupArenaOpponentReview>
{
    /// <summary>
    /// Serves both the slide of the halves and the delay of the stamp, so the sign lands just as
    /// they arrive; change it for both or not at all.
    /// </summary>
    const float SlamSeconds = 0.25f;

    readonly Field playerInfo1 = new(PlayTeam.Team_A), playerInfo2 = new(PlayTeam.Team_B);
    readonly TeamFlag flag1 = new(PlayTeam.Team_A) { Anchor = At.LowerLeft, Position = new(0, -160) };
    readonly TeamFlag flag2 = new(PlayTeam.Team_B) { Anchor = At.UpperRight, Position = new(0, 36) };
    readonly Versus versus = new() { Anchor = At.Middle, Position = new(0, Field.Seam) };
    readonly IconText txtHardTokenCount = new(ArenaIcons.Token, "", Theme.Button.Sized(23), iconSize: 36) { Anchor = At.Right };
    ArenaPlayerData data1 = new(), data2 = new();

    public PopupArenaOpponentReview() => HidesTheRest = true;

    protected internal override bool HasToastsAbove => true;

    public void Show(ArenaPlayerData player, ArenaPlayerData opponent)
    {
        Show();
        (data1, data2) = (player, opponent);
        txtHardTokenCount.Text = $"×{GameConfigManager.ARENA_HARD_TOKEN_WIN_REWARD}";
        flag1.Show(player);
        flag2.Show(opponent);
        playerInfo1.SlamIn(player);
        playerInfo2.SlamIn(opponent);
        versus.Stamp(delay: SlamSeconds);
    }

    protected override UiNode Build() => new()
    {
        Stretch = Stretch.Both, Blocks = true, Clips = true,
        Content =
        [
            new Area(Theme.Night) { Stretch = Stretch.Both },
            playerInfo2, playerInfo1,
            NewEdge(At.Top, -200), NewEdge(At.Bottom, 96),
            flag2, flag1, versus,
            new Panel("ui/panel_tooltip")
            {
                Size = new(224, 58), Anchor = At.LowerRight, Position = new(-18, -176), Padding = new(22, 0, 20, 4),
                Content = [new Label("Arena/win_pays", Theme.Warm.Sized(20)) { Anchor = At.Left }, txtHardTokenCount],
            },
            new Row(gap: 16)
            {
                Anchor = At.Bottom, Position = new(0, -36),
                Content =
                [
                    new Button("btnReformation", Style.Blue, "Arena/formation") { Size = new(228, 96), OnClick = () => PopupArenaReformation.getInstance().Show(ReloadPlayerFormation) },
                    new Button("btnFight", Style.Orange, "Arena/fight")
                    {
                        Size = new(360, 96), Letters = Theme.Title, OnClick = () => ArenaHome.Fight(data1, data2).Forget(),
                        Content = [new IconText(ArenaIcons.Ticket, "1", Theme.Amount, iconSize: 26)],
                    },
                ],
            },
            new CloseButton { Position = new(12, 10), OnClick = Hide },
        ],
    };

    /// <summary>A dark band that lies askew over one end of the fields.</summary>
    static UiNode NewEdge(Vector2 end, float outwards) => new()
    {
        Size = new(Field.Wide, 290), Anchor = end, Position = new(0, outwards), Rotation = 3,
        Content = [new Area(Theme.Night) { Stretch = Stretch.Both }, NewBraid(At.Middle * 2 - end)],
    };

    /// <summary>
    /// The edge is both anchor and number: the top (Y 0) gives -6 and the bottom (Y 1) gives 6, so
    /// the braid sticks out past its edge equally either way.
    /// </summary>
    static UiNode NewBraid(Vector2 edge) => new Image("arena/braid") { Stretch = Stretch.Width, Anchor = edge, Position = new(0, edge.Y * 12 - 6) };

    void ReloadPlayerFormation(IReadOnlyList<HeroModel?> slots)
    {
        // Copied, because the other popup hands over the very array it edits. Nulls are kept,
        // since the index is the place in the formation.
        data1.m_ListHeroModel = [.. slots];
        playerInfo1.LoadListHero(data1);
    }

    /// <summary>One team's half of the page: the player's below in blue, the rival's above in red. It has no size; its place is the seam.</summary>
    sealed class Field : UiNode
    {
        public const float Seam = -70, Wide = 2600;
        const float Deep = 1000, Slant = 8.5f, HeroWidth = 160, HeroHeight = 200;

        /// <summary>Feet by the slots of the formation, from the middle of a team that looks to the right.</summary>
        static readonly Vector2[] feet = [new(24, 140), new(196, 140), new(-148, 140), new(-44, 10), new(128, 10), new(-212, 10)];

        readonly AnimHeroUI[] heroes;
        readonly Cutout rays;
        /// <summary>
        /// 1 for the player, -1 for the rival. It mirrors the places, the way the figures look, the
        /// slide and the turn of the rays.
        /// </summary>
        readonly int side;

        public Field(PlayTeam team)
        {
            (side, Size, Anchor) = (team == PlayTeam.Team_A ? 1 : -1, Vector2.Zero, At.Middle);
            (Color light, Color dark) = side > 0 ? (new Color(84, 142, 244), new Color(28, 48, 140)) : (new Color(150, 26, 58), new Color(232, 78, 72));
            // Height of the team measured from the seam, downwards positive. Feet add the same y
            // on both sides, so the front row stands at 284 + 140 = 424 for the player and at -254
            // + 140 = -114 for the rival.
            var middle = new Vector2(0, side > 0 ? 284 : -254);
            // The edge of the coloured area that lies on the seam. It is the pivot too, so the
            // slant turns both halves about the same line and they stay in touch.
            Vector2 seamEdge = side > 0 ? At.Top : At.Bottom;
            // PictureMiddle is a fraction of the area, hence the division by Deep: 0.284 from the
            // top for the player, 1 - 0.254 = 0.746 for the rival, which centres the rays on the
            // team.
            rays = new("ui/light_rays") { Stretch = Stretch.Both, PictureSize = 1500, PictureMiddle = seamEdge + new Vector2(0, middle.Y / Deep), Alpha = 0.28f };
            heroes = [.. feet.Select((place, slot) => NewHero(middle + place * new Vector2(side, 1), isFront: slot < feet.Length / 2))];
            Compose(new Area(light, dark)
            {
                Size = new(Wide, Deep), Position = -seamEdge * new Vector2(Wide, Deep), Pivot = seamEdge, Rotation = Slant, Content = [rays, NewBraid(seamEdge)],
            });
            // Later children lie over earlier ones, so going backwards puts the front row, slots 0
            // to 2, over the back row.
            foreach (AnimHeroUI hero in heroes.Reverse()) Compose(hero);
        }

        public void SlamIn(ArenaPlayerData team)
        {
            LoadListHero(team);
            // A slide left from an earlier showing would otherwise go on pulling at the position
            // set next.
            this.StopMotions();
            // The player's half starts at -70 + 420 = 350 and ends at -73; the rival's starts at
            // -490 and ends at -67. The 6 units of overlap keep a gap from showing along the seam.
            Position = new(0, Seam + side * 420);
            this.MoveTo(new Vector2(0, Seam + side * -3), SlamSeconds, Ease.InQuad).InRealTime();
        }

        public void LoadListHero(ArenaPlayerData team)
        {
            foreach ((int slot, AnimHeroUI figure) in heroes.Index())
            {
                // A short list and an empty place both give null, and the figure is hidden;
                // entries beyond the six figures are ignored.
                HeroModel? hero = team.m_ListHeroModel.ElementAtOrDefault(slot);
                figure.Active = hero != null;
                if (hero != null) figure.ShowAnimHero(hero.m_NameCode);
            }
        }

        protected override void EveryFrame() => rays.PictureRotation = side * Rays.Turn(Clock);

        /// <summary>
        /// The place is where the feet stand, while Position is the upper left corner: feet at (24,
        /// 424) give (-56, 224). With the origin at the feet, the mirrored scale flips the figure
        /// on the spot.
        /// </summary>
        AnimHeroUI NewHero(Vector2 place, bool isFront) => new(pointsPerUnit: isFront ? 104 : 92)
        {
            Size = new(HeroWidth, HeroHeight), Origin = At.Bottom, Position = place - new Vector2(HeroWidth / 2, HeroHeight), Scale = new(side, 1),
        };
    }
}
