/*
 * Checks small helpers that need no scene: cell rectangles, the ring buffer, orders and subsets,
 * comparers, printed collections, paths, colours and the store page. The tests do not depend on
 * each other, and they mostly compare results with values written out in full. The store page test
 * replaces the process-wide platform and browser opener, so it sets them back when it ends.
 */
using Pallmere.Shared.Utils;
using Pallmere.Shared.Utils.Authoring;

namespace Pallmere.Shared.Tests.Utils;

public sealed class PlainUtilityTests
{
    private enum Marked
    {
        /// <summary>
        /// The same attribute stands twice on one member, so that reading it has to return both, in
        /// this order.
        /// </summary>
        [GameEnumMetaInfo(GameEnumMetaInfo.ClassName, "Key"), GameEnumMetaInfo(GameEnumMetaInfo.WrapperClass, "Names")]
        Twice,
    }

    [Fact]
    public void Rectangles_of_cells_grow_join_and_move()
    {
        // Covers the cells 2 to 3 across and 3 to 4 up. Taking in the cell (6, 0) stretches that
        // to 2 to 6 and 0 to 4, which is (2, 0, 5, 5).
        var square = new IntRect(2, 3, 2, 2);
        // Its width of 0 makes it empty. Encapsulate ignores an empty rectangle on either side,
        // while CombineWith still counts its corner: from -5 to 4 is 9 across, from -5 to 5 is 10
        // up.
        var empty = new IntRect(-5, -5, 0, 4);
        (IntRect Actual, IntRect Expected)[] cases =
        [
            (RectUtils.GridSquare(new(10, 10), 4), new(8, 8, 4, 4)),
            (RectUtils.GridSquare(new(10, 10), 5), new(8, 8, 5, 5)),
            (empty.Encapsulate(square), square),
            (square.Encapsulate(empty), square),
            (empty.CombineWith(square), new(-5, -5, 9, 10)),
            (square.Encapsulate(new IntPoint(6, 0)), new(2, 0, 5, 5)),
            (RectUtils.EncapsulatePoints(new(5, 1), new(2, 4)), new(2, 1, 4, 4)),
            (RectUtils.EncapsulatePoints(), default),
            (square.Extend(1), new(1, 2, 4, 4)),
            (new IntRect(2, 2, -2, -2).Extend(1), new(-1, -1, 4, 4)),
            (square.Offset(new(-2, 1)), new(0, 4, 2, 2)),
        ];

        // Odd grid squares round half their size down: size 5 around 10 starts at 10 - 2 = 8, just
        // as size 4 does.
        Assert.All(cases, static one => Assert.Equal(one.Expected, one.Actual));
        // The point counts as a whole cell here too, so x = 3 reaches to 4 and the width becomes
        // 4.
        Assert.Equal(new Rect(0, 0, 4, 2), new Rect(0, 0, 2, 2).Encapsulate(3, 1));
        // The flat rectangle is taken from x and z: 1 - 4/2 = -1 and 5 - 6/2 = 2. Height is
        // dropped.
        Assert.Equal(new Rect(-1, 2, 4, 6), new Bounds(new(1, 9, 5), new(4, 1, 6)).ToRect());
    }

    [Fact]
    public void A_rectangle_with_a_negative_size_covers_the_cells_before_its_position()
    {
        // Size -2 from position 2 means the columns 0 and 1; column 2 itself is outside. A
        // negative size is not an empty one.
        var backwards = new IntRect(2, 3, -2, 2);

        Assert.Equal([new(0, 3), new(1, 3), new(0, 4), new(1, 4)], backwards.GetCells());
        Assert.Equal((true, false, false), (backwards.Contains(0, 3), backwards.Contains(2, 3), backwards.IsEmpty()));
    }

    [Fact]
    public void The_ring_buffer_is_indexed_by_age_and_enumerated_by_slot()
    {
        var ring = new CircularBuffer<string?>(3) { "a" };
        // Enumeration walks all three slots, including the two not filled yet, which come out as
        // null.
        Assert.Equal(["a", null, null], ring.Select(static item => item + "").Select(static item => item == "" ? null : item));
        Assert.True(ring is var held && held.Contains(null));

        Array.ForEach(["b", "c", "d"], ring.Add);

        // "d" overwrites the slot of "a", so the slots read d, b, c, while the index counts from
        // the oldest item: b, c, d.
        Assert.Equal(("bcd", "dbc", 3), (ring[0] + ring[1] + ring[2], string.Concat(ring), ring.Count));
        ring.Clear();
        Assert.Equal(
            "Index 0 exceeds the size of the circular buffer: Size: 0", Assert.Throws<IndexOutOfRangeException>(() => ring[0]).Message);
    }

    /// <summary>
    /// Orders follow from swapping, not from the alphabet, so "cba" comes before "cab". Subsets
    /// with an item come before those without it, and "-" stands for the empty set.
    /// </summary>
    [Theory, InlineData("", "", "-"), InlineData("a", "a", "a -"), InlineData("abc", "abc acb bac bca cba cab", "abc ab ac a bc b c -")]
    public void Orders_and_subsets_come_in_a_fixed_order(string items, string orders, string subsets)
    {
        var array = items.ToCharArray();

        Assert.Equal(orders, string.Join(' ', Arrangements.EnumerateAll(array).Select(static order => new string(order))));
        Assert.Equal(subsets, string.Join(' ', Arrangements.SubSetsOf(items).Select(static set => string.Concat(set.DefaultIfEmpty('-')))));
        // The caller's array must be in its old order again once the enumeration is over.
        Assert.Equal(items, new string(array));
    }

    [Fact]
    public void Arrays_can_be_keys_by_their_content()
    {
        // A hash set compares only items whose hash codes agree, so the comparer must also give
        // arrays of equal content the same hash code. One array and one null remain.
        var set = new HashSet<int[]?>(new LinqComparer<int[]?>(static (x, y) => x == null ? y == null : y != null && x.SequenceEqual(y)))
        {
            new[] { 1, 2 }, new[] { 1, 2 }, null, null,
        };

        Assert.Equal(2, set.Count);
    }

    [Fact]
    public void Collections_and_types_print_with_their_nulls()
    {
        // A null prints as nothing after its index. Line endings become "|" so that the expected
        // text holds on each platform.
        Assert.Equal("Count: 2|[0] a|[1] |", new[] { "a", null }.ToValueString().ReplaceLineEndings("|"));
        Assert.Equal(
            "Count: 1 Type: Dictionary<String,List<Int32>>|Key: k Value: |",
            new Dictionary<string, List<int>?> { ["k"] = null }.ToStringKeyValue().ReplaceLineEndings("|"));
        Assert.Equal(typeof(Log), AppDomain.CurrentDomain.GetType("pallmere.engine.log", ignoreCase: true));
        Assert.Equal(["Key", "Names"], Marked.Twice.GetCustomAttributes<GameEnumMetaInfoAttribute>().Select(static fact => fact.Info));
        // The value 7 belongs to no member, so there is nothing to read attributes from, and the
        // result is empty instead of an exception.
        Assert.Empty(((Marked)7).GetCustomAttributes<GameEnumMetaInfoAttribute>());
    }

    [Theory, InlineData("v1.22.3-beta", "/locaCache/locaData_de_DE_1_22.hash"), InlineData("1.22", null)]
    public void The_cached_translation_is_named_after_the_minor_version(string version, string? end)
    {
        using var folder = new TestFolder();
        // From "v1.22.3-beta" only 1 and 22 go into the name, without the leading "v", the patch
        // number or the suffix. "1.22" has no third part and is refused.
        if (end == null)
            Assert.Throws<ArgumentException>(Name);
        else
            Assert.Equal(DataFolder.Path + end, Name());

        string Name() => PallmereConstants.GetPersistedLocaAssetBundleHashFileName("de_DE", version);
    }

    [Fact]
    public void Only_paths_within_the_folder_are_shortened()
    {
        var here = Directory.GetCurrentDirectory();
        var sep = Path.DirectorySeparatorChar;

        Assert.Equal($"{sep}a.txt", DirectoryUtils.ToRelative($"{here}{sep}a.txt"));
        Assert.Equal($"Assets{sep}a.txt", DirectoryUtils.ToAssetPath(Path.Combine(DirectoryUtils.ProjectFolder, "Assets", "a.txt")));
        // The first path starts with the same characters as the current folder but lies in a
        // neighbour whose name ends in 2, so a plain prefix comparison would shorten it wrongly.
        Assert.All([$"{here}2{sep}a.txt", "a.txt"],
            static path => Assert.Equal(path, DirectoryUtils.ToAssetPath(DirectoryUtils.ToRelative(path))));
    }

    [Fact]
    public void Colours_pack_with_red_on_top_and_vectors_turn_to_the_left()
    {
        // Red fills the highest byte and alpha the lowest: 255, 1, 2, 3 becomes 0xff010203, which
        // is negative as an int and therefore needs the unchecked cast.
        var packed = ((byte)255, (byte)1, (byte)2, (byte)3).ToInt();

        Assert.Equal((unchecked((int)0xff010203), ((byte)255, (byte)1, (byte)2, (byte)3)), (packed, packed.ToColor32()));
        // Rotate takes degrees and turns counter-clockwise. The small tolerance absorbs the
        // rounding of sine and cosine.
        Assert.InRange(Vector2.Distance(Vector2.UnitX.Rotate(90), Vector2.UnitY), 0, 1e-6f);
        // Only the hexadecimal form is read as a colour; a name such as "red" gives the clear
        // colour.
        Assert.Equal((Color.FromRgb(0xff8000), Color.Clear),
            (new ConfigValueAttribute("", "#ff8000").Color, new ConfigValueAttribute("", "red").Color));
    }

    [Theory]
    [InlineData(PlatformKind.Desktop, "https://pallmere.example/", "https://pallmere.example/")]
    [InlineData(PlatformKind.Desktop, "", null)]
    [InlineData(PlatformKind.Android, "", "https://store.pallmere.example/?id=farm")]
    [InlineData(PlatformKind.IPhone, "https://pallmere.example/", null)]
    public void The_store_page_opens_in_the_browser_if_it_has_a_web_address(PlatformKind platform, string homePage, string? expected)
    {
        var opener = Browser.Opener;
        var opened = new List<string>();
        var store = new MobileStorePageHandler
        {
            DefaultUrl = homePage, AndroidStoreUrl = "https://store.pallmere.example/?id=farm", AppStoreUrl = "store://farm",
        };
        Platform.Current = platform;
        // Records the address and reports success, so no real browser starts.
        Browser.Opener = address => { opened.Add(address); return true; };
        try
        {
            store.OpenStorePage();
        }
        finally
        {
            // Both settings are static and would otherwise carry over into later tests, even after
            // a failure.
            Platform.Current = PlatformKind.Desktop;
            Browser.Opener = opener;
        }

        Assert.Equal(expected, opened.SingleOrDefault());
    }
}
