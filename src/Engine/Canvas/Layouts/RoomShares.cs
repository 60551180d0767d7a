namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Divides the space of a row among its items.</summary>
internal static class RoomShares
{
    /// <summary>Fills in the sizes and returns the space that no item took.</summary>
    public static float Divide(List<Rectangle> items, Axis axis, float room, Span<float> sizes)
    {
        var wanted = 0f;
        for (var i = 0; i < items.Count; i++)
            wanted += sizes[i] = items[i].Wanted(axis).Preferred;
        if (room >= wanted)
            return Grow(items, axis, room, sizes);
        // Items that grow when there is space are also the first to shrink.
        var missing = Shrink(items, axis, wanted - room, sizes, growing: true);
        Shrink(items, axis, missing, sizes, growing: false);
        return 0;
    }

    /// <summary>Makes growing items equally large, weighted by their shares, but none smaller than it prefers.</summary>
    private static float Grow(List<Rectangle> items, Axis axis, float room, Span<float> sizes)
    {
        var left = room;
        var shares = 0f;
        for (var i = 0; i < items.Count; i++)
        {
            var flexible = items[i].Wanted(axis).Flexible;
            shares += flexible;
            left -= flexible > 0 ? 0 : sizes[i];
        }

        for (var i = 0; i < items.Count && shares > 0; i++)
        {
            var flexible = items[i].Wanted(axis).Flexible;
            var preferred = items[i].Wanted(axis).Preferred;
            if (flexible <= 0 || sizes[i] < 0 || preferred <= left * flexible / shares)
                continue;
            // An item that prefers more than an equal share keeps its size, marked as negative, and the others divide the rest again.
            sizes[i] = -preferred;
            left -= preferred;
            shares -= flexible;
            i = -1;
        }

        for (var i = 0; i < items.Count; i++)
        {
            var flexible = items[i].Wanted(axis).Flexible;
            sizes[i] = sizes[i] < 0 ? -sizes[i] : flexible > 0 ? left * flexible / shares : sizes[i];
        }

        return shares > 0 ? 0 : left;
    }

    /// <summary>Shrinks each item in proportion to what it can spare, and returns how much is still missing.</summary>
    private static float Shrink(List<Rectangle> items, Axis axis, float missing, Span<float> sizes, bool growing)
    {
        var spare = 0f;
        for (var i = 0; i < items.Count; i++)
            spare += Spare(items[i].Wanted(axis), sizes[i], growing);
        if (spare <= 0 || missing <= 0)
            return missing;
        var share = Math.Min(1, missing / spare);
        for (var i = 0; i < items.Count; i++)
            sizes[i] -= Spare(items[i].Wanted(axis), sizes[i], growing) * share;
        return missing - spare * share;
    }

    private static float Spare(LayoutSize wanted, float size, bool growing) =>
        wanted.Flexible > 0 == growing ? Math.Max(0, size - wanted.Minimum) : 0;
}
