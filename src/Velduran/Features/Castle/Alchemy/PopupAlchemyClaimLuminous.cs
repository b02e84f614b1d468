/*
 * Lets the player post heroes at the cauldron and claim the day's luminous together with what they
 * add. UpdateUI fills the slots and recounts posts, bonus and claim amount; it runs on each Show
 * and after a hero is chosen. The claim itself goes through ReceiveDailyLuminous of the workshop
 * popup, and this popup hides if that succeeds. LuminousButton draws the amount both here and on
 * the workshop page, and AlchemyAssignHeroSlot ties the general slot to the alchemy posts.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The heroes at the cauldron, and the luminous that they bring today.</summary>
sealed class PopupAlchemyClaimLuminous : SingletonPopup<PopupAlchemyClaimLuminous>
{
    readonly Grid slots = new(columns: 4, gapX: 8, gapY: 12);
    readonly Label deployed = new("", Theme.RowTitle.Sized(20)) { Stretch = Stretch.Width }, bonus = new("", Theme.Gain.Sized(20));
    readonly LuminousButton claim = new("Alchemy_BtnClaim") { Size = new(420, 90), Letters = Theme.Button.Sized(29), Icon = "icons/currency/luminous", SaysClaim = true };

    /// <summary>
    /// A refused press asks the rule as well, so that the player is told why nothing is paid.
    /// </summary>
    public PopupAlchemyClaimLuminous() => claim.OnClick = claim.OnRefused = OnClickReceiveDailyLuminous;

    public override void Show()
    {
        base.Show();
        UpdateUI();
    }

    public void UpdateUI()
    {
        HeroPosts posts = DBHelper.AlchemyPosts;
        int places = GameConfigManager.ALCHEMY_MAX_ASSIGN_SLOTS;
        slots.Fill(Enumerable.Range(0, places), (AlchemyAssignHeroSlot place, int slot) =>
        {
            place.SetData(slot);
            place.onDoneSelectHero = OnDoneSelectHero;
        });
        deployed.Text = $"{LanguageUtils.GetLocalizeShort("hero_deployed", LanguageCategory.Alchemy)} {posts.Busy.Count()}/{places}";
        // Empty without a share, so that no bonus of zero stands there.
        bonus.Text = posts.Share > 0 ? $"+{Readable.Percent(posts.Share)}" : "";
        claim.UpdateUI();
    }

    protected override UiNode Build() => new PopupFrame("Alchemy/claim_luminous")
    {
        Gap = 14,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 170, Content = [new Image("icons/currency/luminous") { Size = new(128), Anchor = At.Middle }] },
            new Row { Stretch = Stretch.Width, Content = [deployed, bonus] },
            slots,
            new Label("Alchemy/helpers_info", Theme.Note) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
            claim,
        ],
    };

    void OnDoneSelectHero()
    {
        UpdateUI();
        // The workshop's own claim button shows the same bonus and must follow the change.
        PopupCastleAlchemy.getInstance().UpdateUI();
    }

    void OnClickReceiveDailyLuminous()
    {
        if (PopupCastleAlchemy.getInstance().ReceiveDailyLuminous()) Hide();
    }
}

/// <summary>Today's luminous, and behind it what heroes add; gray once it is claimed.</summary>
sealed class LuminousButton(string name) : Button(name, Style.Yellow)
{
    /// <summary>An icon and a number alone would look like a price.</summary>
    public bool SaysClaim { get; init; }

    public void UpdateUI()
    {
        // The daily amount already holds the bonus, so it is taken out for display: a daily 60
        // with a bonus of 10 reads 50 (+10), and with a bonus of 0 it reads 60.
        int bonus = DBHelper.GetAlchemyBonusLuminous(), plain = DBHelper.GetAlchemyDailyLuminous() - bonus;
        string amount = bonus < 1 ? $"{plain:N0}" : $"{plain:N0} (+{bonus:N0})";
        Text = SaysClaim ? $"{LanguageUtils.GetLocalizeShort("claim", LanguageCategory.Common)} {amount}" : amount;
        IsOff = DBHelper.GetGameData()!.data!.alchemy_receive_daily_luminous;
        this.ShowNotice(!IsOff);
    }
}

/// <summary>A hero's place at the cauldron.</summary>
sealed class AlchemyAssignHeroSlot() : AssignHeroSlot("Alchemy", SelectHeroesSpecialType.AlchemyAssignHeroes)
{
    protected override HeroPosts Posts => DBHelper.AlchemyPosts;

    protected override BaseRewardResponse Unlock(int slot) => OfflineLogic.UnlockAlchemyAssignHeroSlot(slot);
}
