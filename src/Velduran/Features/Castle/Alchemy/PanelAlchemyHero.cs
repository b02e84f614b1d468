/*
 * Shows one hero at a time who can be called with fragments, and carries out the call. UpdateUI
 * fetches the list anew and switches between the dais with its foot and an empty room with guests;
 * ShowHero fills figure, texts and price for one hero. The arrows and the selection popup lead to
 * ShowHero as well, with a step that sets the direction of the slide. A call first goes through
 * OfflineLogic, then plays flash and hop, and ends with a workshop refresh and the reward.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The heroes whom fragments can call, one at a time on the dais.</summary>
sealed class PanelAlchemyHero : AlchemyPanel
{
    /// <summary>For whom the dais has room.</summary>
    const int Guests = 2;

    const float PointsPerUnit = 220, SlideWay = 200, SlideSeconds = 0.25f, HopSeconds = 0.2f;

    readonly Image flash = new("effects/glow") { Size = new(620), Position = Around(320, 640, 620), Alpha = 0 };
    readonly Rays rays = new(760, alpha: 0.5f) { Position = new(0, -110) };
    readonly RoundButton left = new("btnLeft", "ui/arrow_left", size: 80) { Position = new(16, 556) };
    readonly RoundButton right = new("btnRight", "ui/arrow_right", size: 80) { Position = new(544, 556) };
    readonly Image letter = new("ui/lock") { Height = 44 };
    readonly Label name = new("", Theme.RowTitle.Sized(28)) { Stretch = Stretch.Width };
    readonly HeroUniqueSkillDetail skill = new();
    readonly CostButton call = new("btnCraftHero", "Alchemy/call") { Size = new(320, 96) };
    readonly HeroParty party = new() { Size = new(420, 320), Position = new(96, 424) };
    readonly UiNode figures, panelDisplay, panelEmpty;
    /// <summary>
    /// The two figures trade places in Slide, so that the old hero can leave while the new one
    /// comes in; onDais is the one that shows the selected hero.
    /// </summary>
    AnimHeroUI onDais = new(PointsPerUnit), waiting = new(PointsPerUnit);
    List<HeroModel> heroes = [];
    HeroModel? selected;
    /// <summary>
    /// True while the call's motion runs, so that a second press in those 0.6 seconds does not call
    /// again.
    /// </summary>
    bool isCalling;

    public PanelAlchemyHero()
    {
        (left.OnClick, right.OnClick) = (() => Step(-1), () => Step(+1));
        call.OnClick = call.OnRefused = () => OnClickCraftHero().Forget();
        figures = new() { Position = new(320, 742), Content = [waiting, onDais] };
        var list = new RoundButton("btnSelectHero", "icons/features/menu", size: 58) { OnClick = () => OnClickSelectHero().Forget() };
        panelDisplay = NewFoot(new Row(Theme.IconGap) { Stretch = Stretch.Width, Content = [letter, name, list] }, skill, NewDescription(AlchemyTab.Hero), call);
        panelEmpty = NewFoot(
            new Label("Alchemy/all_heroes", Theme.RowTitle.Sized(32)) { Stretch = Stretch.Width, Height = 70, Align = At.Middle },
            new Label("Alchemy/cauldron_rests", Theme.Note.Sized(21)) { Stretch = Stretch.Width, Height = 80, Lines = 2, Align = At.Top });
        Compose(NewRoom(rays, new Image("alchemy/dais") { Position = new(130, 676) }, flash, figures, party, left, right), panelDisplay, panelEmpty);
    }

    public override void UpdateUI()
    {
        heroes = DBHelper.GetListHeroAlchemy();
        panelDisplay.Active = figures.Active = heroes.Count > 0;
        panelEmpty.Active = party.Active = heroes.Count == 0;
        left.Active = right.Active = heroes.Count > 1;
        // The selected hero stays if still listed; otherwise the index of -1 is raised to 0 and
        // the first hero is shown.
        if (heroes.Count == 0) party.Invite(DBHelper.AlchemyHeroes.Take(Guests));
        else ShowHero(heroes[Math.Max(0, IndexOfSelected)], step: 0);
    }

    /// <summary>
    /// Found by name code, because UpdateUI replaces the list; -1 when nobody is selected or the
    /// hero is no longer in it.
    /// </summary>
    int IndexOfSelected => heroes.FindIndex(hero => hero.m_NameCode == selected?.m_NameCode);

    /// <summary>
    /// Adding the count keeps the remainder from going negative: of 3 heroes, -1 from index 0 gives
    /// (0 - 1 + 3) % 3 = 2, and +1 from index 2 gives 0. An empty list would divide by zero, but
    /// the arrows are active just for two heroes or more.
    /// </summary>
    void Step(int step) => ShowHero(heroes[(IndexOfSelected + step + heroes.Count) % heroes.Count], step);

    /// <param name="step">1 comes in from the right, -1 from the left, 0 is there at once.</param>
    void ShowHero(HeroModel hero, int step)
    {
        // Must come before ShowAnimHero: Slide swaps the figures, so the new hero is put on the
        // incoming one and the outgoing one keeps the old.
        if (step != 0 && hero.m_NameCode != selected?.m_NameCode) Slide(step);
        selected = hero;
        onDais.ShowAnimHero(hero.m_NameCode);
        letter.Show(Rarity.Letter((int)hero.m_Rarity));
        name.Text = "Hero/" + hero.m_NameCode;
        skill.ShowPromise(hero, DBHelper.GetHeroConfigByNameCode(hero.m_NameCode)!.unique_skill);
        call.ShowCost(IconOf(hero.m_Class), $"{Held(hero.m_Class):N0}/{DBHelper.GetHeroFragmentRequire(hero.m_Rarity):N0}", DBHelper.CanCraftAlchemyHero(hero));
    }

    void Slide(int step)
    {
        (onDais, waiting) = (waiting, onDais);
        // Motions left from a quick earlier step would pull against the new ones.
        onDais.StopMotions();
        waiting.StopMotions();
        (onDais.Position, onDais.Scale) = (new(step * SlideWay, 0), Vector2.Zero);
        onDais.MoveTo(Vector2.Zero, SlideSeconds).ScaleTo(1, SlideSeconds).InRealTime();
        waiting.MoveTo(new(-step * SlideWay, 0), SlideSeconds).ScaleTo(0, SlideSeconds).InRealTime();
    }

    async Task OnClickSelectHero()
    {
        if (await PopupAlchemyHeroSelect.ShowAsync(heroes) is { } hero) ShowHero(hero, step: +1);
    }

    async Task OnClickCraftHero()
    {
        if (isCalling || selected == null) return;
        BaseRewardResponse answer = OfflineLogic.GetCraftAlchemyHero(selected);
        if (IsRefused(answer)) return;
        isCalling = true;
        SoundConfig.getInstance().PlaySoundPowerUp();
        flash.FadeTo(1, HopSeconds).Then.FadeTo(0, HopSeconds * 2).InRealTime();
        onDais.MoveTo(new(0, -90), HopSeconds).Then.MoveTo(Vector2.Zero, HopSeconds * 2, Ease.OutBounce).InRealTime();
        // Flash and hop both take 0.2 seconds out and 0.4 back, 0.6 together. The refresh waits
        // for them, as it may put another hero on the dais.
        await CallFuncDelay.RealSeconds(HopSeconds * 3);
        isCalling = false;
        Workshop.UpdateUI();
        await RewardShower.ShowReward(answer.data, disableChest: true);
    }
}
