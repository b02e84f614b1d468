/*
 * Shows one requirement of a mission as a star, a text and a mark. The state and the data are set
 * apart from each other, in any order, and a new row starts as Able.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One thing that a mission asks for, with a star that lights up when it is done.</summary>
sealed class StarInGame : Row
{
    public enum QuestState { Able, Finish, Fail }

    readonly Image star = new("ui/star_off") { Size = new(44) };
    readonly Image m_StarCheck = new("ui/check") { Size = new(30) }, m_StarUnCheck = new("ui/btn_close") { Size = new(30) };
    readonly Label m_LbQuest = new("", Theme.RowTitle) { Stretch = Stretch.Width };

    public StarInGame() : base(Theme.IconGap)
    {
        Stretch = Stretch.Width;
        Compose(star, m_LbQuest, m_StarCheck, m_StarUnCheck);
        SetQuestState(QuestState.Able);
    }

    public QuestState m_State { get; private set; }

    public ItemRewardModel? m_QuestData { get; private set; }

    /// <summary>
    /// Finish lights the star and shows the check; Fail shows the cross beside a dark star; Able
    /// shows neither mark.
    /// </summary>
    public void SetQuestState(QuestState state)
    {
        m_State = state;
        star.Show(state == QuestState.Finish ? "ui/star_on" : "ui/star_off");
        (m_StarCheck.Active, m_StarUnCheck.Active) = (state == QuestState.Finish, state == QuestState.Fail);
    }

    public void SetQuestData(ItemRewardModel questData)
    {
        // The row keeps its own clone, so replacing a value in the caller's model later does not
        // change what m_QuestData holds.
        m_QuestData = questData.Clone();
        m_LbQuest.Text = m_QuestData.m_RequirementDesc;
    }
}
