namespace Velduran;

/// <summary>Seconds that all weapons share.</summary>
static class WeaponConstants
{
    public const float DELTA_TIME_DPS = 0.1f, DELTA_TIME_RELOAD = 0.05f, TIME_KNOCK_BACK = 0.25f;
}

static class HeroConstant
{
    /// <summary>The element that stands for all others.</summary>
    public const int HERO_ELEMENT_RAINBOW = 1000;
}
