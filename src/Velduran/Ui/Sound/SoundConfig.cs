/*
 * Turns occasions of the game into sounds: each public method picks a slot and hands its clip to
 * SoundManager, which stays silent when the clip is missing or the player has switched effects
 * off. Effects go through Play, through PlayAlone for a tune that must not mix with the music, or
 * through PlayNote for a shifted pitch. Music goes through the two PlayMusic methods, which
 * remember in currentMusic what was last asked for, so that asking again does not restart it.
 * StopAllMusic clears that memory and ends looped effects too.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Every sound of the game by what it is for.</summary>
sealed partial class SoundConfig
{
    /// <summary>
    /// For single tunes; the two lists pass volumes of their own, 0.59 and 0.6.
    /// </summary>
    const float MusicVolume = 0.7f;

    readonly SoundManager sounds = SoundManager.getInstance();
    /// <summary>
    /// What was last asked for, not what is heard: it is set even while music is off or muted and
    /// SoundManager holds the tune back. For a list it is the first clip, whichever piece is
    /// playing. Null after StopAllMusic.
    /// </summary>
    Clip? currentMusic;
    /// <summary>
    /// Starts at minus infinity so that the first coin passes the test at any clock time.
    /// </summary>
    double coinOfFightHeardAt = double.NegativeInfinity;

    public static SoundConfig getInstance() => GameSession.Current.Get<SoundConfig>();

    public void PlayMusicHome() => PlayMusic(sfx_bgm_home);
    /// <summary>
    /// Shares the tune of the home screen, so going from one to the other does not restart it.
    /// </summary>
    public void PlayMusicStoryIntro() => PlayMusic(sfx_bgm_home);
    public void PlayMusicBoss() => PlayMusic(sfx_bgm_boss);
    public void PlayMusicGamemode() => PlayMusic(sfx_bgm_gamemode);
    public void PlayMusicInGameList() => PlayMusic(sfx_bgm_playlst_ingame, 0.59f);
    public void PlayMusicHomeXmas() => PlayMusic(sfx_bgm_xmas, 0.6f);

    /// <summary>Silence, also from a storm whose battle has ended.</summary>
    public void StopAllMusic()
    {
        // Without this, asking for the same tune again would return early in PlayMusic and leave
        // silence.
        currentMusic = null;
        sounds.StopAllLoops();
    }

    /// <summary>Downloaded content may bring music that was not packaged.</summary>
    public void CheckReloadSounds()
    {
        // The getter runs first and tries the slot's own name; "home" is searched only if that
        // gives nothing, and a clip already found is kept. Nothing starts to play here:
        // PlayMusicHome has to be called again, and it will not return early, as a missing tune
        // left currentMusic null.
        sfx_bgm_home ??= sounds.FindClip("home");
        sfx_bgm_boss ??= sounds.FindClip("boss");
    }

    public void PlaySoundClick() => Play(sfx_click);
    public void PlaySoundPopup() => Play(sfx_popup);
    public void PlaySoundHomeTab() => Play(sfx_home_tab);
    public void PlaySoundLetter() => Play(sfx_letter);
    public void PlaySoundLetterAway() => Play(sfx_letter_away);
    public void PlaySoundStar() => Play(sfx_star);
    public void PlaySoundBuy() => Play(sfx_btn_buy);
    public void PlaySoundVictory() => PlayAlone(sfx_popup_victory);
    public void PlaySoundMissionFail() => PlayAlone(sfx_mission_fail);
    /// <summary>
    /// The same clip as PlaySoundMissionFail, so both share the one pause that PlayAlone sets.
    /// </summary>
    public void PlaySoundPopupDefeat() => PlayAlone(sfx_mission_fail);
    public void PlaySoundUpgradeEquipment() => Play(sfx_level_up_equipment);
    public void PlaySoundBlessing() => Play(sfx_blessing);
    public void PlaySoundFlyingBox() => Play(sfx_flying_box);
    public void PlaySoundRunLevelUp() => Play(sfx_run_levelup);
    public void PlaySoundPerkPick(bool isSuper) => Play(isSuper ? sfx_perk_merge : sfx_perk_pick);
    public void PlaySoundPerkMix() => Play(sfx_perk_mix);
    public void PlaySoundResearchStart() => Play(sfx_research_start);
    public void PlaySoundResearchDone() => Play(sfx_research_done);
    public void PlaySoundRelicGate() => Play(sfx_relic_gate);
    public void PlaySoundRelicFound() => Play(sfx_relic_found);
    public void PlaySoundMasteryFull() => Play(sfx_mastery_full);
    public void PlaySoundTalentLight() => Play(sfx_talent_light);
    public void PlaySoundCauldron() => Play(sfx_cauldron);
    public void PlaySoundDiceThrow() => Play(sfx_dice_throw);
    public void PlaySoundDiceLand() => Play(sfx_dice_land);
    public void PlaySoundBoardWind() => Play(sfx_board_wind);
    public void PlaySoundBoardPrize() => Play(sfx_board_prize);
    public void PlaySoundBoardJackpot() => Play(sfx_board_jackpot);
    public void PlaySoundEssenceSwap() => Play(sfx_essence_swap);
    public void PlaySoundOpenShopChest() => Play(sfx_shop_open_chest);
    public void PlaySoundSummon11() => Play(sfx_summon_11);
    public void playSoundSummon35() => Play(sfx_summon_35);
    public void PlaySoundClaimReward() => Play(sfx_claim_reward);
    public void PlaySoundLadderStep() => Play(sfx_ladder_step);
    public void PlaySoundStamp() => Play(sfx_stamp);
    public void PlaySoundOffer() => Play(sfx_offer);
    public void PlaySoundPiggyClink() => Play(sfx_piggy_clink);
    public void PlaySoundPiggyOink() => Play(sfx_piggy_oink);
    public void PlaySoundPiggySmash() => Play(sfx_piggy_smash);
    public void PlaySoundFundGrow() => Play(sfx_fund_grow);
    public void PlaySoundPowerUp() => Play(sfx_power_up);
    public void PlaySoundWheelPeg() => Play(sfx_wheel_peg);
    public void PlaySoundWheelStop() => Play(sfx_wheel_stop);
    public void PlaySoundUnlockNewHero() => Play(sfx_unlock_new_hero);
    public void PlaySoundCoinCollect() => Play(sfx_coin_collect);

    /// <summary>Of those that fly out of whoever falls.</summary>
    public void PlaySoundCoinOfFight()
    {
        double now = GameSession.Current.Stage.Clock.RealNow;
        // A coin heard at 10.0 silences those before 12.0. Silenced coins do not move the time, so
        // a steady stream is still heard every two seconds and not held back for good.
        if (now < coinOfFightHeardAt + NowAndThen) return;
        coinOfFightHeardAt = now;
        PlaySoundCoinCollect();
    }

    public void PlaySoundArenaHorn() => Play(sfx_arena_horn);
    public void PlaySoundArenaClash() => Play(sfx_arena_clash);
    public void PlaySoundArenaCheer() => Play(sfx_arena_cheer);
    public void PlaySoundBossWave() => Play(sfx_boss_wave);
    public void PlaySoundEquip() => Play(sfx_equip);
    public void PlaySoundEnhance() => Play(sfx_enhance);
    public void PlaySoundEnhanceAll() => Play(sfx_enhance_all);
    public void PlaySoundTraitFlip() => Play(sfx_trait_flip);
    public void PlaySoundTraitLock() => Play(sfx_trait_lock);
    public void PlaySoundTraitRare() => Play(sfx_trait_rare);
    public void PlaySoundHelmetFuse() => Play(sfx_helmet_fuse);
    public void PlaySoundBossDie() => Play(sfx_boss_die);

    /// <summary>
    /// The clip is sought as sfx_weapon_knight, whatever this method is called. The attacks from
    /// here to PlaySoundDemolitionGrenade are thinned out by the pause on their clips, except
    /// PlaySoundDragonFire, whose slot sets none.
    /// </summary>
    public void PlaySoundCrossbow() => Play(sfx_weapon_knight);
    public void PlaySoundPerkSlash() => Play(sfx_perk_slash);
    public void PlaySoundPerkBolt() => Play(sfx_perk_bolt);
    public void PlaySoundPerkSnow() => Play(sfx_perk_snow);
    public void PlaySoundPerkPepper() => Play(sfx_perk_pepper);
    public void PlaySoundPerkZap() => Play(sfx_perk_zap);
    public void PlaySoundPerkPotion() => Play(sfx_perk_potion);
    public void PlaySoundAxe() => Play(sfx_axe);
    public void PlaySoundAxeImpact() => Play(sfx_axe_impact);
    public void PlaySoundDragonFire() => Play(sfx_dragon_fire);
    public void PlaySoundBurn() => Play(sfx_burn);
    public void PlaySoundBurnImpact() => Play(sfx_burn_impact);
    public void PlaySoundEagleHugBombImpact() => Play(sfx_eagle_hug_bomb_impact);
    public void PlaySoundFury() => Play(sfx_fury);
    public void PlaySoundLightningStrike() => Play(sfx_lightning_strike);
    public void PlaySoundMagicBall() => Play(sfx_magic_ball);
    public void PlaySoundMagicBallImpact() => Play(sfx_magic_ball_impact);
    public void PlaySoundMagicCoin() => Play(sfx_magic_coin);
    public void PlaySoundMeteorite() => Play(sfx_meteorite);
    public void PlaySoundMeteoriteImpact() => Play(sfx_meteorite_impact);
    public void PlaySoundPiercingArrow() => Play(sfx_piercing_arrow);
    public void PlaySoundPumpkinExplodesImpact() => Play(sfx_pumpkin_explodes_impact);
    public void PlaySoundApocalypticTempest() => Play(sfx_apocalyptic_tempest);
    public void PlaySoundUltimateRainbow() => Play(sfx_ultimate_rainbow);
    public void PlaySoundUltimateRainbowImpact() => Play(sfx_ultimate_rainbow_impact);
    public void PlaySoundTheLightOfJustice() => Play(sfx_the_light_of_justice);
    public void PlaySoundTheLightOfJusticeImpact() => Play(sfx_the_light_of_justice_impact);
    public void PlaySoundDeathPlanets() => Play(sfx_death_planets);
    public void PlaySoundDeathPlanetsImpact() => Play(sfx_death_planets_impact);
    public void PlaySoundLightComesFromDust() => Play(sfx_light_comes_from_dust);
    public void PlaySoundDevilDiablo() => Play(sfx_devil_diablo);
    public void PlaySoundDevilDiabloImpact() => Play(sfx_devil_diablo_impact);
    public void PlaySoundCheckmateImpact() => Play(sfx_checkmate_impact);
    public void PlaySoundBatArmy() => Play(sfx_bat_army);
    public void PlaySoundDeathCalls() => Play(sfx_death_calls);
    public void PlaySoundDeathCallsImpact() => Play(sfx_death_calls_impact);
    public void PlaySoundSunFlower() => Play(sfx_sun_flower);
    public void PlaySoundBountyShip() => Play(sfx_bounty_ship);
    public void PlaySoundSnowball() => Play(sfx_snowball);
    public void PlaySoundDecisiveStrike() => Play(sfx_decisive_strike);
    public void PlaySoundSpiralShuriken() => Play(sfx_spiral_shuriken);
    public void PlaySoundSuperMutant() => Play(sfx_super_mutant);
    public void PlaySoundPointless() => Play(sfx_pointless);
    public void PlaySoundBombasticBlast() => Play(sfx_bombastic_blast);
    public void PlaySoundDemolitionGrenade() => Play(sfx_demolition_grenade);

    /// <summary>Blows until <see cref="StopSoundWintersVerflow"/>.</summary>
    public void PlaySoundWintersVerflow() => sounds.PlaySound(sfx_winters_verflow, isLoop: true, volume: 1);
    /// <summary>
    /// Does nothing if the storm is not blowing. StopAllMusic, a change of music and switching
    /// effects off end it as well, and it does not resume by itself after those.
    /// </summary>
    public void StopSoundWintersVerflow() => sounds.StopSoundLoop(sfx_winters_verflow);

    public void PlaySoundGraveDig() => Play(sfx_grave_dig);
    public void PlaySoundGraveCrack() => Play(sfx_grave_crack);
    public void PlaySoundGraveSword() => Play(sfx_grave_sword);
    public void PlaySoundGraveFuse() => Play(sfx_grave_fuse);
    public void PlaySoundGraveBlast() => Play(sfx_grave_blast);
    public void PlaySoundGraveFind() => Play(sfx_grave_find);
    public void PlaySoundGraveMonster() => Play(sfx_grave_monster);
    public void PlaySoundGraveGate() => Play(sfx_grave_gate);

    public void PlaySoundBallThrow() => Play(sfx_ball_throw);
    public void PlaySoundBallWall() => Play(sfx_ball_wall);
    public void PlaySoundBallBasket() => Play(sfx_ball_basket);
    public void PlaySoundBallPop() => Play(sfx_ball_pop);
    public void PlaySoundBallRow() => Play(sfx_ball_row);
    public void PlaySoundBallOuch() => Play(sfx_ball_ouch);
    public void PlaySoundBallCombo() => Play(sfx_ball_combo);

    /// <summary>Climbs the notes of the music with the combo, over two octaves.</summary>
    public void PlaySoundBallHit(int combo)
    {
        const int HitsANote = 5;
        // Distances from the clip's own pitch, a major pentatonic scale from one octave below to
        // one above. A note added here lengthens the climb by five hits.
        ReadOnlySpan<int> semitones = [-12, -10, -8, -5, -3, 0, 2, 4, 7, 9, 12];
        // Combos 0 to 4 give -12, 12 gives index 2 and so -8, and from 50 on it stays at the top
        // note, 12. The combo must not be negative.
        PlayNote(sfx_ball_hit, semitones[Math.Min(combo / HitsANote, semitones.Length - 1)]);
    }

    public void PlaySoundMouseAppear1() => Play(sfx_mouse_appear1);
    public void PlaySoundMouseAppear2() => Play(sfx_mouse_appear2);
    public void PlaySoundMouseAppear3() => Play(sfx_mouse_appear3);
    public void PlaySoundCountdownSeconds() => Play(sfx_countdown_seconds);
    public void PlaySoundCountdownStart() => Play(sfx_countdown_start);
    public void PlaySoundHammerHit() => Play(sfx_hammer_hit);
    public void PlaySoundMouseExplode() => Play(sfx_mouse_explode);
    public void PlaySoundMouseHit() => Play(sfx_mouse_hit);
    public void PlaySoundTimeup() => Play(sfx_timeup);

    /// <summary>The steps of a roll climb the scale of the music at home.</summary>
    public void PlaySoundBoardHop(int step)
    {
        ReadOnlySpan<int> semitones = [0, 2, 4, 7, 9, 12];
        // Unlike the combo of the balls, this starts over: step 5 gives 12 and step 6 is back at
        // 0. The step must not be negative, as the remainder would be too.
        PlayNote(sfx_board_hop, semitones[step % semitones.Length]);
    }

    void Play(Clip? clip) => sounds.PlaySound(clip, isLoop: false, volume: 1);

    /// <summary>For a tune of its own, which would clash with the key of the music; once for a blow and the board that follows it.</summary>
    void PlayAlone(Clip? clip)
    {
        clip?.ShortestPause = clip.Length;
        // IsAlone belongs to the source of this one play, so it is set each time; with no source,
        // as when effects are off, it is skipped.
        sounds.PlaySound(clip, isLoop: false, volume: 1)?.IsAlone = true;
    }

    /// <summary>
    /// Twelve semitones double the frequency: 12 gives 2, -12 gives 0.5 and 7 about 1.5. The 12f
    /// keeps the division from being one of whole numbers, in which 7 / 12 would be 0.
    /// </summary>
    void PlayNote(Clip? clip, int semitones) => sounds.PlaySound(clip, isLoop: false, volume: 1)?.Pitch = MathF.Pow(2, semitones / 12f);

    void PlayMusic(Clip? tune)
    {
        // The same tune plays on untouched, and so do looped effects. A null tune is not refused:
        // it silences whatever was playing.
        if (currentMusic == tune) return;
        // Has to come before the assignment below, because it sets currentMusic to null.
        StopAllMusic();
        currentMusic = tune;
        sounds.PlayMusic(tune, MusicVolume);
    }

    void PlayMusic(IReadOnlyList<Clip> list, float volume)
    {
        // Any piece of the list counts as the list already playing. The empty list is turned away
        // before the old music is stopped and before list[0] is read.
        if (list.Count == 0 || list.Contains(currentMusic)) return;
        StopAllMusic();
        // Stands for the whole list; SoundManager begins at a random piece and does not report
        // which.
        currentMusic = list[0];
        sounds.PlayBGmusicXmas(list, volume);
    }
}
