namespace Velduran.Tests;

public sealed class RoomTests : IDisposable
{
    const string OneOrc = """{"m_RoomId":"1_1_1","m_ListWaveData":[{"m_ListSubwaveData":[{"m_ListGroupData":[{"m_EnemyNamecode":4}]}]}]}""";

    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(OneOrc, true, "absent keys have their defaults")]
    [InlineData("""{"m_RoomId":"1_1_1","m_ListWaveData":[]}""", false, "nobody comes")]
    [InlineData("""{"m_ListWaveData":[{"m_ListSubwaveData":[{"m_ListGroupData":[]}]}]}""", false, "a part of a wave without anybody never ends")]
    [InlineData("""{"m_ListWaveData":[{"m_List""", false, "a torn text")]
    [InlineData("", false, "no room of this name")]
    public void Only_what_can_be_played_is_a_room(string text, bool isRoom, string why) =>
        Assert.True(RoomModel.ParseData(text) != null == isRoom, why);

    [Fact]
    public void A_chapter_decides_how_strong_its_room_is()
    {
        RoomModel room = RoomModel.ParseData(OneOrc)!;
        DBHelper.SaveConfigs<DBChapter>([new() { id = 1, name_code = "1_1_1", hp_scale = "1.5A", hp_boss_scale = "0", gold_scale = "2" }]);
        room.ApplyDataFromDB();
        Assert.Equal((1500, 1, 5, 2), (room.m_EnemyHPScale, room.m_EnemyATKScale, room.m_BossHPScale, room.m_DropGoldScale));
    }

    [Fact]
    public void Groups_stand_side_by_side_and_appear_one_after_the_other()
    {
        var subwave = new EnemySubwaveModel
        {
            m_DeltaPos = 0.1f,
            m_ListGroupData =
            [
                new() { m_EnemyNamecode = EnemyNameCode.orc1, m_NumberEnemy = 3, m_DeltaPos = 0.3f, m_DelayTime = 1, m_DeltaTime = 0.5f },
                new() { m_EnemyNamecode = EnemyNameCode.None, m_NumberEnemy = 0 },
                new() { m_EnemyNamecode = EnemyNameCode.slime1, m_NumberEnemy = 2, m_DeltaPos = 0.5f, m_DeltaTime = 2 },
            ],
        };
        EnemyArrival[] enemies = [.. EnemyArrival.Of(subwave, WaveType.Boss, stats => stats.m_HP = 7)];

        Assert.Equal(["orc1", "orc1", "orc1", "orc1", "slime1", "slime1"], enemies.Select(enemy => $"{enemy.Stats.m_EnemyNameCode}"));
        Assert.Equal([0, 0.3f, 0.6f, 1, 1.4f, 1.9f], enemies.Select(enemy => MathF.Round(enemy.Place.X, 3)));
        Assert.Equal([1, 1.5f, 2, 0, 0, 2], enemies.Select(enemy => enemy.Delay));
        Assert.All(enemies, enemy => Assert.Equal((EnemyRank.Boss, 7), (enemy.Stats.m_EnemyRank, enemy.Stats.m_HP)));
    }

    [Fact]
    public void A_dungeon_draws_another_kind_for_every_wave_but_the_last()
    {
        RoomModel room = RoomModel.ParseData(DBHelper.LoadRoomModelData("challenge_balrog", GameMode.DungeonChallengeBalrog))!;
        DBHelper.SaveConfigs<DBChallengeBalrog>([new() { id = 1, level = 1, atk_scale = "3", hp_scale = "50" }]);
        room.ApplyDataChallengeBalrog(1);

        Assert.Equal((3, 3, 500, 30), (room.m_EnemyHPScale, room.m_EnemyATKScale, room.m_BossHPScale, room.m_BossATKScale));
        EnemyGroupModel[] first = [.. room.m_ListWaveData.Select(wave => wave.m_ListSubwaveData[0].m_ListGroupData[0])];
        Assert.Equal(first.Length - 1, first.SkipLast(1).DistinctBy(group => group.m_EnemyNamecode).Count());
        Assert.All(first.SkipLast(1), group => Assert.Equal(10, group.m_NumberEnemy));
        Assert.Equal(EnemyNameCode.balrog, first[^1].m_EnemyNamecode);
        Assert.Equal((1, 5), (room.m_ListWaveData[3].m_HPScale, room.m_ListWaveData[4].m_HPScale));
    }
}
