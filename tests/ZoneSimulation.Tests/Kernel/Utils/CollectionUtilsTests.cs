/*
 * Pins down where the collection helpers differ from their LINQ namesakes, along with the small
 * containers and comparers used beside them. Callbacks that count or write back show how a helper
 * walks its list. Which overload runs depends on the static type of the collection, so the casts
 * and the IReadOnlyList variable below are part of what is tested.
 */
namespace Pallmere.ZoneSimulation.Tests.Utils;

public class CollectionUtilsTests
{
    [Fact]
    public void All_and_any_ask_for_every_element()
    {
        var asked = 0;
        List<int> list = [1, 2, 3];
        // The counter part of the condition holds each time and only records the calls. Any and
        // All do not stop early: three passes over three elements make 9.
        Assert.True(list.Any(value => ++asked > 0 && value == 1));
        Assert.False(list.All(value => ++asked > 0 && value == 5));
        Assert.True(list.ToArray().Any(value => ++asked > 0 && value == 1));
        Assert.Equal(9, asked);

        // Contains does stop at the first match, so it adds a single call.
        Assert.True(list.Contains(value => ++asked > 0 && value == 1));
        Assert.Equal(10, asked);
    }

    [Fact]
    public void Records_may_be_replaced_while_their_list_is_asked()
    {
        List<int> list = [1, 2, 3];
        bool Replace(int value)
        {
            // Writing through the indexer makes a running List enumerator throw, so these helpers
            // have to walk by index. The same value is written back, which keeps the expected
            // results simple.
            list[value - 1] = value;
            return true;
        }

        Assert.True(list.All(Replace));
        Assert.True(list.Any(Replace));
        Assert.Equal(3, list.Count(Replace));
        Assert.Equal([true, true, true], list.Select(Replace));
        Assert.Equal(3, list.SelectMany(value => new List<bool> { Replace(value) }).Count);

        IReadOnlyList<int> view = list;
        Assert.Equal([1, 2, 3], view.Where(Replace));
        Assert.Equal([1, 2, 3], view.ReadOnlyFindAll(Replace));
        Assert.Equal([true, true, true], view.Select(Replace));
    }

    /// <summary>
    /// No element equals 99, so the default value 0 is what gets removed: the first list loses its
    /// 0 and reports true, the second has none and stays whole.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 7 }, new[] { 7 }, true)]
    [InlineData(new[] { 5, 7 }, new[] { 5, 7 }, false)]
    public void Removing_without_a_match_takes_the_first_default_element(int[] before, int[] after, bool removed)
    {
        List<int> list = [.. before];
        Assert.Equal(removed, list.Remove(value => value == 99));
        Assert.Equal(after, list);
    }

    /// <summary>
    /// Of equal elements the first counts, so 20 gives 1 and not 2. The value 25 falls between
    /// elements and gives the index of 30, and 31 is above all of them and gives -1.
    /// </summary>
    [Theory]
    [InlineData(20, 1)]
    [InlineData(5, 0)]
    [InlineData(25, 3)]
    [InlineData(31, -1)]
    public void Range_index_is_the_first_element_not_below_the_value(int value, int index) =>
        Assert.Equal(index, new List<int> { 10, 20, 20, 30 }.BinarySearchRangeIndex(value));

    [Fact]
    public void Missing_collections_can_be_mapped()
    {
        // A missing list maps to an empty result, but a missing array stays null unless
        // SelectWithNullCheck is used.
        Assert.Empty(((List<int>?)null).Select(value => value));
        Assert.Null(((int[]?)null).Select(value => value));
        Assert.Empty(((int[]?)null).SelectWithNullCheck(value => value));
        Assert.Equal("null", ((List<int>?)null).ToDetailedString());
    }

    [Fact]
    public void Queues_keep_the_order_of_what_stays()
    {
        var queue = new Queue<int>([1, 2, 3, 4, 5]);
        queue.RemoveAll(value => value % 2 == 0);
        Assert.Equal([1, 3, 5], queue);
    }

    [Fact]
    public void Amounts_that_cancel_out_leave_a_sum_but_stay_in_a_list()
    {
        var sums = new Dictionary<Key, int>();
        // Wheat reaches zero by adding to an existing entry and is dropped, while milk arrives as
        // a new entry of 0 and stays.
        sums.AddResource([new(Key.Wheat, 5), new(Key.Milk, 0), new(Key.Wheat, -5)]);
        Assert.Equal([new ZoneIntData(Key.Milk, 0)], sums.ToList());

        List<ZoneIntData> list = [new(Key.Wheat, 5)];
        // The given list is changed in place, and here an entry that reaches zero is kept.
        ItemUtils.AddItemsToItemList([new(Key.Wheat, -5), new(Key.Milk, 1)], list);
        Assert.Equal([new ZoneIntData(Key.Wheat, 0), new(Key.Milk, 1)], list);
    }

    [Fact]
    public void Flags_are_set_and_cleared_one_by_one_up_to_the_last_bit()
    {
        var flags = new ZoneBitArray();
        flags.Set(0);
        flags.Set(31);
        flags.Clear(0);

        // Valid positions are 0 to 31, and asking for 32 throws instead of wrapping round.
        Assert.Equal([31], Enumerable.Range(0, 32).Where(flags.Get));
        Assert.Equal("Index out of range 32", Assert.Throws<ZoneSimulationException>(() => flags.Get(32)).Message);
    }

    [Fact]
    public void A_read_only_list_follows_its_source_and_searches_by_its_comparer()
    {
        List<string> goods = ["hay"];
        var view = new ReadOnlyList<string>(goods, StringComparer.OrdinalIgnoreCase);
        goods.Add("milk");
        // ToList gives a copy, so clearing it must leave both the view and its source alone.
        view.ToList().Clear();

        Assert.Equal((2, 1, -1), (view.Count, view.IndexOf("MILK"), view.IndexOf("eggs")));
    }

    /// <summary>
    /// Every call of the key function builds a new value, so a comparer has to compare content.
    /// Adding 1 twice must keep one entry, and removing 2 must not touch 1 or 3.
    /// </summary>
    [Fact]
    public void Each_comparer_keeps_equal_keys_together_and_others_apart()
    {
        Holds(IntEqualityComparer.Instance, static key => key);
        Holds(ZoneTypeNameComparer.Instance, static key => (Key)key);
        Holds(ZoneTypeGroupComparer.Instance, static key => (ZoneTypeNames.Group)key);
        Holds(ZoneArchetypeComparer.Instance, static key => (ZoneArchetype)key);
        Holds(EntityIdKeyComparer.Instance, static key => new(key));
        Holds(EntityReferenceKeyComparer.Instance, static key => new(key));
        Holds(ProcessIdKeyComparer.Instance, static key => new(key));
        Holds(UnveilGroupIdKeyComparer.Instance, static key => new(key));
        // These keys are different but have the same hash.
        Holds(ZoneStageLootConfigComparer.Instance, static key => (new(key), (Key)(10 - key)));
        Holds(ZoneTypeEntityToupleComparer.Instance, static key => new((Key)key, new(5)));

        static void Holds<T>(IEqualityComparer<T> comparer, Func<int, T> key)
        {
            HashSet<T> set = new(comparer) { key(1), key(2), key(1) };
            set.Toggle(key(3), add: true);
            set.Toggle(key(2), add: false);
            Assert.Equal([key(1), key(3)], set.ToList());
        }
    }
}
