using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Shows what does him good. Each piece is made when it is first wanted: most heroes never need it.
sealed partial class HeroController
{
    static readonly Vector2 wordsAboveNumbers = new(0, 0.45f);

    Aura? m_FXHPUp, m_FXSpeedUp;
    CharacterTutorialChat? m_TutorialChat;

    /// <param name="time">Seconds from now.</param>
    public void ShowFXHPUp(float time) => (m_FXHPUp ??= new(Sprays.HPUp, this)).Show(time);

    public void HideFxHpUp() => m_FXHPUp?.Hide();

    /// <inheritdoc cref="ShowFXHPUp"/>
    public void ShowFXSpeedUp(float time) => (m_FXSpeedUp ??= new(Sprays.SpeedUp, this)).Show(time);

    public void DoLevelUpFX()
    {
        GamePrefabManager.getInstance().Burst(Sprays.LevelUp, Node.Position);
        TextEffect.Spawn(LanguageUtils.GetLocalizeShort("hero_level_up", LanguageCategory.Ingame), GetTextFXPosition(), Theme.Gold, scale: 1, timeLive: 0.5f);
    }

    /// <summary>Explains something that lies on the road, for so many seconds.</summary>
    public void ShowTextBubbleTutorial(TutorialItem tutItem, float timeLife)
    {
        if (m_TutorialChat == null) Node.Add(m_TutorialChat = new(Forward) { Height = m_BubbleChat.Height });
        m_BubbleChat.Hide();
        m_TutorialChat.ShowChatBubble(tutItem, timeLife);
    }

    /// <summary>Lets a slow motion last so many real seconds more: <c>hero.Start(hero.IEndSlowMotion(1))</c>.</summary>
    public IEnumerator<Wait> IEndSlowMotion(float time)
    {
        yield return Wait.RealSeconds(time);
        game.DoSlowMotionEnd();
    }

    void StopFX()
    {
        HideFxHpUp();
        m_FXSpeedUp?.Hide();
    }
}
