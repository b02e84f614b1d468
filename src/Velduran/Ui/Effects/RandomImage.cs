using Velduran.Engine;

namespace Velduran;

/// <summary>Shows one of its pictures, and every few seconds draws again.</summary>
/// <param name="m_ListImages">At least one name.</param>
sealed class RandomImage(params string[] m_ListImages) : Image(m_ListImages[0])
{
    /// <summary>Real seconds.</summary>
    public float m_Duration { get; init; } = 5;

    public void LoadRandomImage() => Show(m_ListImages[Random.Shared.Next(m_ListImages.Length)]);

    protected override void Enabled() => Start(KeepChanging());

    IEnumerator<Wait> KeepChanging()
    {
        while (true)
        {
            LoadRandomImage();
            yield return Wait.RealSeconds(m_Duration);
        }
    }
}
