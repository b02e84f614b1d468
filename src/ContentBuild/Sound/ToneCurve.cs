/*
 * Holds a value that may change during a tone, as points of time and value read from JSON. Reader
 * accepts a plain number or a list of pairs and turns the number into a single point, so At treats
 * both alike.
 */
using Newtonsoft.Json;

namespace Velduran.ContentBuild;

/// <summary>A value during a tone: a number, or points [[seconds, value], ...] joined by straight lines.</summary>
[JsonConverter(typeof(Reader))]
sealed class ToneCurve(params double[][] points)
{
    public ToneCurve(double value) : this([0, value]) { }

    public double At(double time)
    {
        if (time <= points[0][0]) return points[0][1];
        // Needs the points in order of time. From [0, 0] to [2, 10], time 0.5 gives a part of 0.25
        // and the value 2.5. Two points at the same time make a jump, not a division by zero, and
        // after the last point its value holds.
        for (int i = 1; i < points.Length; i++)
            if (time < points[i][0])
            {
                double part = (time - points[i - 1][0]) / (points[i][0] - points[i - 1][0]);
                return points[i - 1][1] + part * (points[i][1] - points[i - 1][1]);
            }
        return points[^1][1];
    }

    sealed class Reader : JsonConverter<ToneCurve>
    {
        public override ToneCurve? ReadJson(JsonReader reader, Type type, ToneCurve? existing, bool hasExisting, JsonSerializer serializer)
        {
            if (reader.TokenType != JsonToken.StartArray) return new ToneCurve(serializer.Deserialize<double>(reader));
            double[][] points = serializer.Deserialize<double[][]>(reader)!;
            return points.Length > 0 && points.All(point => point.Length == 2)
                ? new ToneCurve(points)
                : throw new JsonSerializationException($"{reader.Path}: a curve is a number or a list of [seconds, value]");
        }

        public override void WriteJson(JsonWriter writer, ToneCurve? value, JsonSerializer serializer) =>
            throw new NotSupportedException();
    }
}
