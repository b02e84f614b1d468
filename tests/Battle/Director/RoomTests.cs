/*
 * Checks how rooms and other models are read from text, scaled from the database, copied and
 * written back. Most tests give a model a short text or a few values and compare the result,
 * without a battle. The temporary session gives each test its own data, so that configurations
 * saved by one do not reach another, and it is disposed afterwards.
 */
namespace Velduran.Tests;

public sealed class RoomTests : IDisposable
{
    /// <summary>
    /// The smallest room that can be played: one wave with one part and one group. The other keys
    /// are left out on purpose, so that defaults have to fill them.
    /// </summary>
    const string OneOrc = """{"m_RoomId":"1_1_1","m_ListWaveData":[{"m_ListSubwaveData":[{"m_ListGroupData":[{"m_EnemyNamecode":4}]}]}]}""";

    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// A refused text gives null and no exception. A missing wave or a part without groups spoils
    /// the whole room, while a missing group is skipped as long as another remains.
    /// </summary>
    [Theory]
    [InlineData(OneOrc, true, "absent keys have their defaults")]
    [InlineData("""{"m_RoomId":"1_1_1","m_ListWaveData":[]}""", false, "nobody comes")]
    [InlineData("""{"m_ListWaveData":[{"m_ListSubwaveData":[{"m_ListGroupData":[]}]}]}""", false, "a part of a wave without anybody never ends")]
    [InlineData("""{"m_ListWaveData":[{"m_List""", false, "a torn text")]
    [InlineData("""{"m_ListWaveData":[null]}""", false, "a hole in place of a wave")]
    [InlineData("""{"m_ListWaveData":[{"m_ListSubwaveData":[{"m_ListGroupData":[null,{}]}]}]}""", true, "a hole among groups is skipped")]
    [InlineData("", false, "no room of this name")]
    public void Only_what_can_be_played_is_a_room(string text, bool isRoom, string why) =>
        Assert.True(RoomModel.ParseData(text) != null == isRoom, why);

    [Fact]
    public void A_chapter_decides_how_strong_its_room_is()
    {
        RoomModel room = RoomModel.ParseData(OneOrc)!;
        // The row is found by its name, which equals the id of the room. The A stands for
        // thousands, so 1.5A becomes 1500; a boss scale of 0 gives 5 and an absent attack scale
        // gives 1.
        DBHelper.SaveConfigs<DBChapter>([new() { id = 1, name_code = "1_1_1", hp_scale = "1.5A", hp_boss_scale = "0", gold_scale = "2" }]);
        room.ApplyDataFromDB();
        Assert.Equal((1500, 1, 5, 2), (room.m_EnemyHPScale, room.m_EnemyATKScale, room.m_BossHPScale, room.m_DropGoldScale));
    }

    [Fact]
    public void A_room_is_written_as_it_is_read()
    {
        const string text = """
            {"m_GameMode":2,"m_RoomId":"r","m_MapId":"m","m_EnemyHPScale":2.5,"m_EnemyATKScale":3.5,"m_BossHPScale":4.5,"m_BossATKScale":5.5,"m_DropGoldScale":6.5,
            "m_DropGold":false,"m_ListWaveData":[{"m_WaveIndex":3,"m_WaveName":"w","m_ATKScale":0.5,"m_HPScale":1.5,"m_WaveType":1,"m_ListSubwaveData":[
            {"m_SubWaveNumber":2,"m_DelayTime":0.5,"m_DeltaTime":1.5,"m_DeltaPos":2.5,"m_ListGroupData":[
            {"m_EnemyNamecode":110,"m_DelayTime":0.5,"m_NumberEnemy":2,"m_DeltaTime":1.5,"m_DeltaPos":2.5,"m_PositionSpawn":{"x":1.5,"y":2.5,"z":3.5}}]}]}]}
            """;
        // The comparison is by text, so the order of the keys and the form of the numbers count
        // too. The line breaks are there only for the reader and are taken out first.
        Assert.Equal(text.ReplaceLineEndings(""), RoomModel.ParseData(text)!.ConvertToJSON());

        var room = new RoomModel { m_EnemyHPScale = 9 };
        Assert.Equal([true, false], [room.ApplyData(text), room.ApplyData("{")]);
        // ApplyData takes over the id and the waves but leaves the room's own scale of 9 and its
        // gold drop, though the text has other values for both. The torn second text changes
        // nothing.
        Assert.Equal(("r", 9, true, 1.5), (room.m_RoomId, room.m_EnemyHPScale, room.m_DropGold, room.m_ListWaveData[0].m_HPScale));
    }

    [Theory]
    [InlineData(WaveType.Normal, 2, 4, 6)]
    [InlineData(WaveType.Boss, 2, 10, 14)]
    [InlineData(WaveType.Normal, 0, 2, 3)]
    internal void A_wave_is_as_strong_as_its_room_times_its_own_scale(WaveType kind, double scale, double hp, double atk)
    {
        var room = new RoomModel { m_EnemyHPScale = 2, m_EnemyATKScale = 3, m_BossATKScale = 7 };
        // The scales are multiplied: a normal wave has 2 * 2 life and 3 * 2 attack, a boss 5 * 2
        // and 7 * 2, where 5 is the default. A wave scale of 0 counts as 1, or its monsters would
        // have no life.
        Assert.Equal((hp, atk), room.ScalesOf(new() { m_WaveType = kind, m_HPScale = scale, m_ATKScale = scale }));
    }

    [Fact]
    public void Copies_are_put_right_and_leave_the_original_alone()
    {
        var mission = new MainChapterModel(1, 7) { m_WorldID = 0 };
        // The copy turns world 0 into 1, which shows in its id, while the original keeps its 0.
        Assert.Equal(("1_7", 0), (mission.Clone().GetMissionLogId(), mission.m_WorldID));
        ZombieBulletModel shot = new ZombieBulletModel { m_Dam = -1, m_BulletSpeed = 2 }.Clone();
        // A damage of -1 becomes 100 and the unset range becomes 6, but the valid speed of 2 is
        // kept.
        Assert.Equal((100, 6, 2), (shot.m_Dam, shot.m_BulletRange, shot.m_BulletSpeed));
    }

    [Fact]
    public void An_act_has_the_rooms_of_all_buckets_but_the_start()
    {
        var act = Json.Read<JsonActInfo>("""
            {"StartBucket":{"_RoomModels":[{"m_RoomId":"start"}]},"BossBucket":{"_RoomModels":[{"m_RoomId":"boss"}]},"ABucket":{"_RoomModels":[{"m_RoomId":"a"}]}}
            """)!;
        // The boss comes last although his bucket stands before the other in the text.
        Assert.Equal(["a", "boss"], act.GetAllRoom().Select(room => room.m_RoomId));
    }

    [Theory]
    [InlineData("""{"x":1.5,"y":2.5,"type":3}""", """{"x":1.5,"y":2.5,"type":3}""")]
    [InlineData("""{"x":1.5,"type":3}""", """{"x":1.5,"y":0.0,"type":0}""")]
    [InlineData("torn", """{"x":0.0,"y":0.0,"type":0}""")]
    public void A_helpful_thing_is_read_as_far_as_its_text_makes_sense(string text, string written)
    {
        var item = new ItemSupportModel();
        item.ParseData(text);
        Assert.Equal(written, item.ToJSON());
    }

    [Fact]
    public void A_dungeon_draws_another_kind_for_every_wave_but_the_last()
    {
        RoomModel room = RoomModel.ParseData(DBHelper.LoadRoomModelData("challenge_balrog", GameMode.DungeonChallengeBalrog))!;
        DBHelper.SaveConfigs<DBChallengeBalrog>([new() { id = 1, level = 1, atk_scale = "3", hp_scale = "50" }]);
        room.ApplyDataChallengeBalrog(1);

        // The boss gets ten times the values of the row: 50 becomes 500 and 3 becomes 30.
        Assert.Equal((3, 3, 500, 30), (room.m_EnemyHPScale, room.m_EnemyATKScale, room.m_BossHPScale, room.m_BossATKScale));
        EnemyGroupModel[] first = [.. room.m_ListWaveData.Select(wave => wave.m_ListSubwaveData[0].m_ListGroupData[0])];
        // As many different kinds as waves before the last means that none is drawn twice.
        Assert.Equal(first.Length - 1, first.SkipLast(1).DistinctBy(group => group.m_EnemyNamecode).Count());
        Assert.All(first.SkipLast(1), group => Assert.Equal(10, group.m_NumberEnemy));
        Assert.Equal(EnemyNameCode.balrog, first[^1].m_EnemyNamecode);
        // The fourth wave still has the plain scale, and the fifth is the first with five times
        // the life.
        Assert.Equal((1, 5), (room.m_ListWaveData[3].m_HPScale, room.m_ListWaveData[4].m_HPScale));
    }
}
