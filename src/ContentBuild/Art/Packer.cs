namespace Velduran.ContentBuild;

/// <summary>Finds places for rectangles on a page that is as small as possible.</summary>
static class Packer
{
    /// <summary>Every graphics card takes textures of this size.</summary>
    const int Largest = 4096;

    /// <summary>Both sides in steps of this, so that half and quarter size come out even.</summary>
    const int Step = 8;

    public readonly record struct Box(int Width, int Height);

    /// <summary>The size of the page and the upper left corner of each box, or nothing when they do not fit on one.</summary>
    public static (Box Page, (int X, int Y)[] Corners)? Pack(IReadOnlyList<Box> boxes)
    {
        int[] order = [.. Enumerable.Range(0, boxes.Count).OrderByDescending(i => boxes[i].Height).ThenByDescending(i => boxes[i].Width)];
        long area = boxes.Sum(box => (long)box.Width * box.Height);
        int narrowest = Math.Max(boxes.Max(box => box.Width), (int)Math.Sqrt(area) / 2);

        (Box Page, (int, int)[] Corners)? best = null;
        for (int width = RoundUp(narrowest); width <= Math.Min(Largest, narrowest * 4); width += Math.Max(Step, RoundUp(width / 16)))
        {
            var corners = new (int, int)[boxes.Count];
            int height = RoundUp(Place(boxes, order, width, corners));
            if (height > Largest || best is { } found && (long)found.Page.Width * found.Page.Height <= (long)width * height) continue;
            best = (new(width, height), corners);
        }
        return best;
    }

    /// <summary>Puts each box where the skyline is lowest; answers the height that all need.</summary>
    static int Place(IReadOnlyList<Box> boxes, int[] order, int width, (int X, int Y)[] corners)
    {
        var skyline = new int[width];
        int total = 0;
        foreach (int i in order)
        {
            Box box = boxes[i];
            var (left, top) = LowestPlace(skyline, box.Width);
            corners[i] = (left, top);
            skyline.AsSpan(left, box.Width).Fill(top + box.Height);
            total = Math.Max(total, top + box.Height);
        }
        return total;
    }

    static (int Left, int Top) LowestPlace(int[] skyline, int width)
    {
        var best = (Left: 0, Top: int.MaxValue);
        for (int left = 0; left + width <= skyline.Length; left += 4)
        {
            int top = 0;
            for (int x = left; x < left + width && top < best.Top; x += 4) top = Math.Max(top, skyline[x]);
            if (top < best.Top) best = (left, top);
        }
        return best;
    }

    static int RoundUp(int size) => (size + Step - 1) / Step * Step;
}
