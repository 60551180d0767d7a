/*
 * Tests views that join the lists of several shelves into one collection while each record stays
 * on its own shelf. Keys are unique across all shelves, so reading and removing need only the key,
 * but adding must also name the shelf. The views work on the shared shelf list, and tests change
 * that list directly to see whether a view keeps up. Later tests cover sets, single fields and
 * whole lists reached by the key of their container.
 */
namespace Pallmere.ZoneSimulation.Tests.Views;

/// <summary>Tests views of several containers.</summary>
public class StageViewTests
{
    private readonly List<Shelf> _shelves =
    [
        new(1, new Jar(1, "plums"), new Jar(2, "beans")),
        new(2),
        new(3, new Jar(3, "honey"), new Jar(4, "salt"), new Jar(5, "jam")),
    ];

    private readonly ZoneCompositeListResolver<Shelf, Jar, int, EntityId> _view;

    /// <summary>
    /// The ref accessor lets the view replace a shelf's list as well as read it, and the last
    /// function finds the shelf for an added record.
    /// </summary>
    public StageViewTests() =>
        _view = new(jar => jar.Id, _shelves, shelf => ref shelf.Jars!, (shelf, id) => shelf.Id == id);

    [Fact]
    public void Records_are_found_in_every_container()
    {
        Assert.Equal("salt", _view.Get(4).Content);
        // Honey stood before salt on the same shelf, so salt moves up one place and must still be
        // found.
        _view.Remove(3);
        Assert.Equal("salt", _view.Get(4).Content);

        _view.Add(new Jar(6, "figs"), new EntityId(2));
        _view.Set(new Jar(4, "pepper"));
        // The order follows the shelves and then the places within them, so figs on shelf 2 comes
        // third although it was added last.
        Assert.Equal(["plums", "beans", "figs", "pepper", "jam"], _view.Select(jar => jar.Content));
        Assert.Equal("figs", _view.GetList()[2].Content);
        Assert.Equal(5, _view.GetList().Count);
    }

    [Fact]
    public void Records_of_a_container_that_came_later_are_found()
    {
        Assert.False(_view.Contains(8));
        _shelves.Add(new Shelf(4, new Jar(8, "oil")));
        // A shelf without a list counts as empty, and the search for 9 has to pass it.
        _shelves.Add(new Shelf(5) { Jars = null });

        Assert.True(_view.Contains(8));
        Assert.False(_view.Contains(9));
    }

    [Fact]
    public void Many_records_go_at_once_and_a_key_given_twice_takes_no_neighbour()
    {
        // Key 3 is given twice but only one jar goes. Removing by position a second time would
        // take another jar from that shelf.
        _view.RemoveAll([3, 1, 4, 3]);
        Assert.Equal(["beans", "jam"], _view.Select(jar => jar.Content));
    }

    [Fact]
    public void Refusals_change_nothing()
    {
        // All keys are checked before anything is removed, so jar 1 stays, and the first missing
        // key is the one named.
        Refused("Cannot remove Jar with id: 9, because it does not exists", () => _view.RemoveAll([1, 9, 10]));
        // A duplicate key is reported before the unknown shelf 77, which only the next call gets
        // to.
        Refused("Cannot add Jar with id: 5, because it already exists", () => _view.Add(new Jar(5, ""), new EntityId(77)));
        Refused("ContainerKey EntityId: 77 not found in CompositeResolver", () => _view.Add(new Jar(6, ""), new EntityId(77)));
        Refused("Could not find: Jar with id: 9", () => _view.Set(new Jar(9, "")));
        Assert.Equal(5, _view.Count());
    }

    [Fact]
    public void Sets_span_their_containers()
    {
        _shelves[0].Labels = [1, 2, 3];
        var set = new ZoneCompositeSetResolver<Shelf, int, EntityId>(_shelves, shelf => ref shelf.Labels!, (shelf, id) => shelf.Id == id);

        // Shelf 3 has no label list yet, so adding creates one. A value held by shelf 1 is refused
        // for shelf 2 too.
        set.Add(9, new EntityId(3));
        Refused("Cannot add Int32 with id: 1, because it already exists", () => set.Add(1, new EntityId(2)));
        set.Remove(1);
        set.Remove(2);
        set.RemoveIfPresent(2);
        Assert.Equal([3, 9], set.GetAll());

        set.Clear();
        Assert.True(set.IsEmpty());
        Assert.False(set.Contains(3));
    }

    [Fact]
    public void Fields_of_a_container_are_read_and_written_by_its_key()
    {
        // The getter and setter receive the position of the shelf, which the view finds from its
        // key.
        var dust = new ZoneDictionaryResolver<Shelf, EntityId, int>(
            _shelves, shelf => shelf.Id, i => _shelves[i].Dust, (i, value) => _shelves[i].Dust = value);
        var readOnlyDust = new ZoneDictionaryResolverRead<Shelf, EntityId, int>(_shelves, shelf => shelf.Id, i => _shelves[i].Dust);

        dust.Set(new EntityId(3), 12);
        Assert.Equal(12, readOnlyDust.Get(new EntityId(3)));
        Assert.Equal(0, _shelves[0].Dust);
        Refused("Could not find: EntityId with key: EntityId: 4", () => dust.Set(new EntityId(4), 1));
        Refused("Can not find Int32 to EntityId: EntityId: 4", () => readOnlyDust.Get(new EntityId(4)));

        // A shelf added after the earlier lookups must be known as well.
        _shelves.Add(new Shelf(4));
        Assert.True(readOnlyDust.ContainsKey(new EntityId(4)));
    }

    [Fact]
    public void Lists_of_a_container_are_created_only_for_writing()
    {
        var labels = new ZoneDictionaryListResolver<Shelf, int, EntityId>(_shelves, shelf => shelf.Id, shelf => ref shelf.Labels!);
        // Reading leaves a missing list as null. Asking for a writable one creates it and stores
        // it on the shelf through the reference.
        Assert.Null(labels.GetList(new EntityId(2)));

        labels.GetWritableList(new EntityId(2)).Add(7);
        Assert.Equal([7], _shelves[1].Labels!);

        // Shelf 2 moves from index 1 to 0, so a remembered position would now point to the wrong
        // shelf.
        _shelves.RemoveAt(0);
        Assert.Equal([7], labels.GetList(new EntityId(2))!);
        Assert.False(labels.ContainsKey(new EntityId(1)));
    }

    private static void Refused(string message, Action operation) =>
        Assert.Equal(message, Assert.Throws<ZoneSimulationException>(operation).Message);

    /// <summary>
    /// Accepts calls with a result and drops it, so that the check above can run them as plain
    /// actions.
    /// </summary>
    private static void Refused(string message, Func<object> operation) => Refused(message, () => { operation(); });
}
