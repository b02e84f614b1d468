using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Draws enemies apart who would stand inside each other: each a step behind the one before it, and in another lane of the
/// road. That is only for the eye. Reach and hit boxes stay, and the foremost, whom shots meet, is seen where it is.
/// </summary>
sealed class Crowd : Component
{
    /// <summary>The part of their widths that neighbours keep between their middles.</summary>
    const float Apart = 0.85f;

    /// <summary>World units; a swarm closes ranks rather than be seen far from where it is hit.</summary>
    const float FarthestBack = 3.2f;

    /// <summary>World units before the hero up to which the picture shows an enemy whole.</summary>
    const float InSight = 7.6f;

    static readonly float[] lanes = [-0.04f, 0.24f, -0.2f, 0.14f];

    /// <summary>The foremost first.</summary>
    readonly List<Member> members = [];
    readonly InGameManager game = InGameManager.getInstance();
    int joined;

    public void Join(EnemyController enemy)
    {
        if (members.Count == 0) joined = 0;
        float lane = enemy.m_EnemyData.m_EnemyRank == EnemyRank.Boss && joined == 0 ? 0 : lanes[joined % lanes.Length];
        joined++;
        members.Add(new(enemy, lane));
        Arrange(newcomer: enemy);
    }

    public void Leave(EnemyController enemy)
    {
        for (int i = members.Count - 1; i >= 0; i--)
            if (members[i].Enemy == enemy) members.RemoveAt(i);
    }

    protected override void PhysicsStep() => Arrange(newcomer: null);

    void Arrange(EnemyController? newcomer)
    {
        Sort();
        float part = FarthestBack / Math.Max(FarthestBack, WidestStep()), taken = float.MinValue;
        foreach (Member member in members)
        {
            var aside = new Vector2(part * StepBack(member, ref taken), member.Lane - member.Enemy.Node.Position.Y);
            if (member.Enemy.IS_ATTACKING && game.m_Hero is { } hero) aside.X = Math.Min(aside.X, Math.Max(0, hero.Node.Position.X + InSight - member.X));
            if (newcomer == null) member.Enemy.StepAside(aside);
            else if (newcomer == member.Enemy) newcomer.StandAside(aside);
        }
    }

    float WidestStep()
    {
        float widest = 0, taken = float.MinValue;
        foreach (Member member in members) widest = Math.Max(widest, StepBack(member, ref taken));
        return widest;
    }

    /// <param name="taken">How far the road is taken by those before it, and afterwards by this one too.</param>
    static float StepBack(Member member, ref float taken)
    {
        float half = Apart * member.Enemy.Looks.Width * member.Enemy.Node.Scale.X / 2, seenAt = Math.Max(member.X, taken + half);
        taken = seenAt + half;
        return seenAt - member.X;
    }

    /// <summary>Equals keep their order, so that nobody changes places for nothing.</summary>
    void Sort()
    {
        for (int i = 1; i < members.Count; i++)
            for (int j = i; j > 0 && members[j].X < members[j - 1].X; j--) (members[j], members[j - 1]) = (members[j - 1], members[j]);
    }

    readonly record struct Member(EnemyController Enemy, float Lane)
    {
        public float X => Enemy.Node.Position.X;
    }
}
