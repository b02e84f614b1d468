namespace Velduran.Engine;

/// <summary>For packed files from outside, which may announce less than they hold.</summary>
public static class Unpacking
{
    /// <summary>How many bytes really come. It stops reading once they are more than <paramref name="enough"/>.</summary>
    public static long CountUpTo(this Stream unpacked, long enough)
    {
        byte[] buffer = new byte[1 << 16];
        long count = 0;
        while (count <= enough && unpacked.Read(buffer) is > 0 and var come) count += come;
        return count;
    }
}
