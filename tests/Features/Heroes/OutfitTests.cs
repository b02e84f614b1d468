/*
 * Follows skins from the prize that brings them to the look of the hero in battle. The constructor
 * sets up a sample player, WinInThePass pays a pass reward directly into the record, and the tests
 * then put a skin on either through the screens or by calling the game code. InBattle reads the
 * result from the running fight, so the home scene must have been opened with OpenHome before it
 * is used.
 */
namespace Velduran.Tests;

/// <summary>Skins: won, explained, put on, and seen in the fight.</summary>
public sealed class OutfitTests : CastleScreenTest
{
    const string Golden = "Skin_Knight_Gold";

    /// <summary>
    /// Only the part after the last slash counts, so a look named "any/Skin_Knight_Gold" gives
    /// "Skin_Knight_Gold". Without a running battle and a hero in it this throws.
    /// </summary>
    static string InBattle => InGameBase.instance!.m_Hero!.Looks.Skeleton.Anatomy.Name.Split('/')[^1];

    public OutfitTests() => SamplePlayer.At(1, 3, 5);

    /// <summary>
    /// Single throws when the season has no row with reward 30 or more than one, so a gap in the
    /// pass table fails here and not later as a missing skin.
    /// </summary>
    static BaseRewardResponse WinInThePass(int season) =>
        OfflineLogic.Pay(DBHelper.GetList<DBBattlePassReward>().Single(row => row.season == season && row.rewardId == 30).box_normal, "test");

    [Fact]
    public void A_year_of_passes_and_one_fair_win_every_skin_and_none_is_given_away()
    {
        // The purchase is tried before anything has been won, so a skin that could simply be
        // bought fails the test at once.
        Assert.All(DBHelper.GetAllSkin(), skin => Assert.Equal(0, OfflineLogic.BuySkin(skin).success));
        Assert.False(DBHelper.ShouldShowSkinNoti());

        for (int season = 1; season <= 12; season++) WinInThePass(season);
        // The chest of the season event comes on top of the twelve passes; the last check asks
        // that both sources together cover the whole skin table.
        OfflineLogic.Pay(GachaManager.OpenGachaBox(SeasonEventUtils.ChestBox)!, "test");
        Assert.All(DBHelper.GetAllSkin(), skin => Assert.True(DBHelper.IsSkinUnlocked(skin.name_code), skin.name_code));
    }

    [Fact]
    public void A_skin_is_revealed_with_the_other_prizes()
    {
        RewardShower.ShowReward(WinInThePass(12).data).Forget();
        Wait(1);
        Assert.Contains(Golden, PopupChestOpen2.getInstance().Below<CardTable<RewardCard>>()!.Cards.Select(card => card.Reward.e_name_code));
    }

    [Fact]
    public void The_first_skin_is_explained_once_and_then_worn_in_battle_also_after_a_restart()
    {
        TutorialMgr.SetTutorialOpened("trigger_skin", false);
        OpenHome();
        Assert.False(HomeTrigger.TriggerTutSkin());
        WinInThePass(12);
        // Kept so that Assert.Same below can prove that putting on the skin changes the look of
        // the hero who is already fighting, and does not replace him in mid-battle.
        HeroController fighter = InGameBase.instance!.m_Hero!;
        Assert.True(HomeTrigger.TriggerTutSkin());
        Assert.Equal(["Home_BtnLoadout", "Loadout_BtnOutfit", "ItemHeroSkin" + Golden, "btnWear"], FollowTutorial());
        Assert.Equal(Golden, InBattle);
        Assert.Same(fighter, InGameBase.instance.m_Hero);
        Assert.False(HomeTrigger.TriggerTutSkin());

        // A hero loaded anew has to take the skin from the record, as nothing was put on him by
        // hand.
        InGameBase.instance.LoadHero();
        Assert.Equal(Golden, InBattle);
        session.Restart();
        Assert.Equal(Golden, DBHelper.GetLookOf("Knight"));
    }

    [Fact]
    public void A_hero_goes_back_to_its_own_clothes_and_an_opponent_never_wears_ours()
    {
        WinInThePass(12);
        DBHelper.UpdateUserSkin(DBHelper.GetSkinByNameCode(Golden));
        OpenHome();
        // The opponent is built from our own hero while the golden skin is worn. That skin's name
        // ends in "Gold", so the check on "Knight" fails if the choice leaks to Team_B.
        Assert.EndsWith("Knight", new HeroController(DBHelper.GetCurrentHero()!.CalcStats(), PlayTeam.Team_B).Looks.Skeleton.Anatomy.Name);

        PopupOutfits.getInstance().Show();
        Wait(0.5f);
        Touch("ItemHeroSkinKnight");
        Touch("btnWear");
        Assert.Equal("Knight", InBattle);
    }

    [Theory]
    [InlineData("Knight", "Skin_Knight_Night", "not won")]
    [InlineData("Knight", "Skin_Witch_Candy", "another hero's")]
    [InlineData("Witch", "Skin_Witch_Candy", "the hero has not joined")]
    public void Some_skins_cannot_be_worn(string hero, string skin, string why)
    {
        // The Witch's skin is unlocked in all three cases, so the second and third are refused for
        // the hero and not for a missing skin. The first asks for a skin that stays locked.
        DBHelper.SetSkinUnlocked("Skin_Witch_Candy");
        Assert.False(HeroUtils.Wear(DBHelper.GetAllPlayersHeroModels().Single(model => model.m_NameCode == hero), DBHelper.GetSkinByNameCode(skin)), why);
        Assert.Empty(Player.skins);
    }
}
