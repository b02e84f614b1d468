/*
 * Gives the sound slots their clips: the first read of a property looks its clip up under the
 * property's own name, and the backing field keeps it for later reads. The lookup goes through
 * SoundManager.FindClip, which asks the asset bundles first and then the player's own library. A
 * lookup that finds nothing is not remembered, so the next read searches again. Some slots also
 * put a shortest pause on their clip as they find it. The two music lists work differently: they
 * are empty until someone sets them.
 */
using System.Runtime.CompilerServices;
using Velduran.Engine;

namespace Velduran;

// The clips, each found by the name of its slot when it is first wanted.
sealed partial class SoundConfig
{
    /// <summary>Seconds between two of a kind that the player has not tapped for: thirty a minute are enough.</summary>
    const double NowAndThen = 2;

    /// <summary>
    /// Has a setter, unlike sfx_bgm_gamemode, because CheckReloadSounds may fill it with a clip of
    /// another name, "home". The getter tries sfx_bgm_home first, and once either name has given a
    /// clip, the field keeps it.
    /// </summary>
    public Clip? sfx_bgm_home { get => field ??= Find(); private set; }
    public Clip? sfx_bgm_boss { get => field ??= Find(); private set; }
    public Clip? sfx_bgm_gamemode => field ??= Find();
    /// <summary>
    /// While this is empty, PlayMusicInGameList does nothing and the music before it plays on.
    /// </summary>
    public IReadOnlyList<Clip> sfx_bgm_playlst_ingame { get; set; } = [];
    public IReadOnlyList<Clip> sfx_bgm_xmas { get; set; } = [];

    /// <summary>
    /// With 0.12 seconds between them, about eight a second can sound. The pause sits on the clip
    /// and so holds for PlaySoundCoinCollect and PlaySoundCoinOfFight alike; the longer pause for
    /// the fight is therefore kept in SoundConfig and not here.
    /// </summary>
    public Clip? sfx_coin_collect => field ??= Find(shortestPause: 0.12);
    public Clip? sfx_enhance => field ??= Find();
    public Clip? sfx_enhance_all => field ??= Find();
    public Clip? sfx_trait_flip => field ??= Find();
    public Clip? sfx_trait_lock => field ??= Find();
    public Clip? sfx_trait_rare => field ??= Find();
    public Clip? sfx_helmet_fuse => field ??= Find();
    public Clip? sfx_ladder_step => field ??= Find();
    public Clip? sfx_stamp => field ??= Find();
    public Clip? sfx_offer => field ??= Find();
    public Clip? sfx_piggy_clink => field ??= Find();
    public Clip? sfx_piggy_oink => field ??= Find();
    public Clip? sfx_piggy_smash => field ??= Find();
    public Clip? sfx_fund_grow => field ??= Find();
    public Clip? sfx_equip => field ??= Find();
    public Clip? sfx_letter => field ??= Find();
    public Clip? sfx_letter_away => field ??= Find();
    public Clip? sfx_star => field ??= Find();
    public Clip? sfx_home_tab => field ??= Find();
    public Clip? sfx_hero_levelup => field ??= Find();
    public Clip? sfx_stat_levelup => field ??= Find();
    public Clip? sfx_popup => field ??= Find();
    public Clip? sfx_popup_setting => field ??= Find();
    public Clip? sfx_popup_setting_open => field ??= Find();
    public Clip? sfx_popup_setting_close => field ??= Find();
    /// <summary>
    /// No pause is set here or for sfx_mission_fail: PlayAlone gives them one as long as the clip
    /// itself whenever it plays them.
    /// </summary>
    public Clip? sfx_popup_victory => field ??= Find();
    public Clip? sfx_mission_fail => field ??= Find();
    public Clip? sfx_power_up => field ??= Find();
    public Clip? sfx_wheel_peg => field ??= Find();
    public Clip? sfx_wheel_stop => field ??= Find();
    public Clip? sfx_claim_reward => field ??= Find();
    public Clip? sfx_unlock_new_hero => field ??= Find();
    /// <summary>
    /// What SoundButton.Play falls back on for a button that has no SoundButton.
    /// </summary>
    public Clip? sfx_click => field ??= Find();
    public Clip? sfx_btn_buy => field ??= Find();
    public Clip? sfx_level_up_equipment => field ??= Find();
    public Clip? sfx_blessing => field ??= Find();
    public Clip? sfx_flying_box => field ??= Find();
    public Clip? sfx_run_levelup => field ??= Find();
    public Clip? sfx_perk_pick => field ??= Find();
    public Clip? sfx_perk_merge => field ??= Find();
    public Clip? sfx_perk_mix => field ??= Find();
    public Clip? sfx_research_start => field ??= Find();
    public Clip? sfx_research_done => field ??= Find();
    public Clip? sfx_relic_gate => field ??= Find();
    public Clip? sfx_relic_found => field ??= Find();
    public Clip? sfx_mastery_full => field ??= Find();
    public Clip? sfx_talent_light => field ??= Find();
    public Clip? sfx_cauldron => field ??= Find();
    public Clip? sfx_dice_throw => field ??= Find();
    public Clip? sfx_dice_land => field ??= Find();
    /// <summary>
    /// PlaySoundBoardHop shifts this clip up by 0 to 12 semitones, so its own pitch is the lowest
    /// note of the climb.
    /// </summary>
    public Clip? sfx_board_hop => field ??= Find();
    public Clip? sfx_board_wind => field ??= Find();
    public Clip? sfx_board_prize => field ??= Find();
    public Clip? sfx_board_jackpot => field ??= Find();
    public Clip? sfx_essence_swap => field ??= Find();
    public Clip? sfx_shop_open_chest => field ??= Find();
    public Clip? sfx_summon_11 => field ??= Find();
    public Clip? sfx_summon_35 => field ??= Find();
    public Clip? sfx_arena_horn => field ??= Find();
    public Clip? sfx_arena_clash => field ??= Find();
    public Clip? sfx_arena_cheer => field ??= Find();
    public Clip? sfx_boss_wave => field ??= Find();
    public Clip? sfx_dragon_fire => field ??= Find();
    public Clip? sfx_boss_die => field ??= Find();

    // What the fight does by itself, for hours.
    public Clip? sfx_weapon_knight => field ??= Find(NowAndThen);
    /// <summary>
    /// The pause is set on each clip by itself, so one kind does not hold back another: sfx_axe and
    /// sfx_axe_impact may sound within the same two seconds.
    /// </summary>
    public Clip? sfx_perk_slash => field ??= Find(NowAndThen);
    public Clip? sfx_perk_bolt => field ??= Find(NowAndThen);
    public Clip? sfx_perk_snow => field ??= Find(NowAndThen);
    public Clip? sfx_perk_pepper => field ??= Find(NowAndThen);
    public Clip? sfx_perk_zap => field ??= Find(NowAndThen);
    public Clip? sfx_perk_potion => field ??= Find(NowAndThen);
    public Clip? sfx_axe => field ??= Find(NowAndThen);
    public Clip? sfx_axe_impact => field ??= Find(NowAndThen);
    public Clip? sfx_burn => field ??= Find(NowAndThen);
    public Clip? sfx_burn_impact => field ??= Find(NowAndThen);
    public Clip? sfx_eagle_hug_bomb_impact => field ??= Find(NowAndThen);
    public Clip? sfx_fury => field ??= Find(NowAndThen);
    public Clip? sfx_lightning_strike => field ??= Find(NowAndThen);
    public Clip? sfx_magic_ball => field ??= Find(NowAndThen);
    public Clip? sfx_magic_ball_impact => field ??= Find(NowAndThen);
    public Clip? sfx_magic_coin => field ??= Find(NowAndThen);
    public Clip? sfx_meteorite => field ??= Find(NowAndThen);
    public Clip? sfx_meteorite_impact => field ??= Find(NowAndThen);
    public Clip? sfx_piercing_arrow => field ??= Find(NowAndThen);
    public Clip? sfx_pumpkin_explodes_impact => field ??= Find(NowAndThen);
    /// <summary>
    /// No pause here, since this one runs as a loop: SoundManager.PlayLoop ignores further starts
    /// until the loop is stopped.
    /// </summary>
    public Clip? sfx_winters_verflow => field ??= Find();
    public Clip? sfx_apocalyptic_tempest => field ??= Find(NowAndThen);
    public Clip? sfx_ultimate_rainbow => field ??= Find(NowAndThen);
    public Clip? sfx_ultimate_rainbow_impact => field ??= Find(NowAndThen);
    public Clip? sfx_the_light_of_justice => field ??= Find(NowAndThen);
    public Clip? sfx_the_light_of_justice_impact => field ??= Find(NowAndThen);
    public Clip? sfx_death_planets => field ??= Find(NowAndThen);
    public Clip? sfx_death_planets_impact => field ??= Find(NowAndThen);
    public Clip? sfx_light_comes_from_dust => field ??= Find(NowAndThen);
    public Clip? sfx_devil_diablo => field ??= Find(NowAndThen);
    public Clip? sfx_devil_diablo_impact => field ??= Find(NowAndThen);
    public Clip? sfx_checkmate_impact => field ??= Find(NowAndThen);
    public Clip? sfx_bat_army => field ??= Find(NowAndThen);
    public Clip? sfx_death_calls => field ??= Find(NowAndThen);
    public Clip? sfx_death_calls_impact => field ??= Find(NowAndThen);
    public Clip? sfx_sun_flower => field ??= Find(NowAndThen);
    public Clip? sfx_bounty_ship => field ??= Find(NowAndThen);
    public Clip? sfx_snowball => field ??= Find(NowAndThen);
    public Clip? sfx_decisive_strike => field ??= Find(NowAndThen);
    public Clip? sfx_spiral_shuriken => field ??= Find(NowAndThen);
    public Clip? sfx_super_mutant => field ??= Find(NowAndThen);
    public Clip? sfx_pointless => field ??= Find(NowAndThen);
    public Clip? sfx_bombastic_blast => field ??= Find(NowAndThen);
    public Clip? sfx_demolition_grenade => field ??= Find(NowAndThen);

    /// <summary>
    /// From here on no slot asks for a pause, so how often these are started is up to their
    /// callers.
    /// </summary>
    public Clip? sfx_grave_dig => field ??= Find();
    public Clip? sfx_grave_crack => field ??= Find();
    public Clip? sfx_grave_sword => field ??= Find();
    public Clip? sfx_grave_fuse => field ??= Find();
    public Clip? sfx_grave_blast => field ??= Find();
    public Clip? sfx_grave_find => field ??= Find();
    public Clip? sfx_grave_monster => field ??= Find();
    public Clip? sfx_grave_gate => field ??= Find();

    public Clip? sfx_ball_throw => field ??= Find();
    /// <summary>
    /// PlaySoundBallHit shifts this clip from 12 semitones below its own pitch to 12 above, a Pitch
    /// of 0.5 to 2.
    /// </summary>
    public Clip? sfx_ball_hit => field ??= Find();
    public Clip? sfx_ball_wall => field ??= Find();
    public Clip? sfx_ball_basket => field ??= Find();
    public Clip? sfx_ball_pop => field ??= Find();
    public Clip? sfx_ball_row => field ??= Find();
    public Clip? sfx_ball_ouch => field ??= Find();
    public Clip? sfx_ball_combo => field ??= Find();

    public Clip? sfx_countdown_seconds => field ??= Find();
    public Clip? sfx_countdown_start => field ??= Find();
    public Clip? sfx_hammer_hit => field ??= Find();
    public Clip? sfx_mouse_appear1 => field ??= Find();
    public Clip? sfx_mouse_appear2 => field ??= Find();
    public Clip? sfx_mouse_appear3 => field ??= Find();
    public Clip? sfx_mouse_explode => field ??= Find();
    public Clip? sfx_mouse_hit => field ??= Find();
    public Clip? sfx_timeup => field ??= Find();

    /// <summary>
    /// The compiler fills slot with the name of the calling member, which inside a getter is the
    /// property: reading sfx_click searches for "sfx_click". Renaming a property therefore changes
    /// which clip it looks for.
    /// </summary>
    Clip? Find([CallerMemberName] string slot = "") => sounds.FindClip(slot);

    /// <param name="shortestPause">For what many do at once: seconds from one to the next.</param>
    Clip? Find(double shortestPause, [CallerMemberName] string slot = "")
    {
        // The slot has to be handed on here; left out, the compiler would fill in "Find", the name
        // of this method, and search for that.
        Clip? clip = Find(slot);
        // Skipped when no clip was found. Otherwise it is written once, because the field of the
        // slot then keeps the clip and its getter does not come here again.
        clip?.ShortestPause = shortestPause;
        return clip;
    }
}
