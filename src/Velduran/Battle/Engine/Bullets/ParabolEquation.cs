namespace Velduran;

/// <summary>A rate that grows ever faster from shot to shot.</summary>
readonly record struct ParabolEquation(float A, float B, float C)
{
    const float FullRate = 100;

    /// <summary>At its lowest with the first shot, and 100 with the last.</summary>
    public static ParabolEquation CreateEquation(float minRate, float maxShot)
    {
        ArgumentOutOfRangeException.ThrowIfEqual(maxShot, 1);
        float a = (FullRate - minRate) / ((maxShot - 1) * (maxShot - 1));
        return new(a, -2 * a, a + minRate);
    }

    public float CalculateEquation(float x) => A * x * x + B * x + C;
}
