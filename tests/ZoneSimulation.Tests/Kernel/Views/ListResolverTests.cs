/*
 * Tests the views that give keyed access to records held in a plain list. A view works on the
 * caller's list itself and remembers where each key sits, so the tests look a record up first,
 * change something, and look again to catch stale positions. They also fix the exact text of each
 * refusal and check that a refused call leaves the list alone. The later tests cover sets, pairs
 * of keys and keys shared by several records.
 */
namespace Pallmere.ZoneSimulation.Tests.Views;

public class ListResolverTests
{
    private readonly List<Jar> _jars = [new(1, "plums"), new(2, "beans"), new(3, "honey")];
    private readonly ZoneSingleContainerListResolver<Jar, int> _view;

    public ListResolverTests() => _view = new(jar => jar.Id, _jars);

    [Fact]
    public void Records_are_found_after_every_kind_of_change()
    {
        // This first lookup makes the view remember positions. Removing jar 1 then moves honey
        // from index 2 to 1, and the next lookup has to follow.
        Assert.Equal("beans", _view.Get(2).Content);

        _view.Remove(1);
        Assert.Equal("honey", _view.Get(3).Content);

        _view.Add(new Jar(4, "jam"));
        _view.Set(new Jar(3, "mead"));
        // Set replaces a record where it stands, and Add appends at the end.
        Assert.Equal(["beans", "mead", "jam"], _jars.Select(jar => jar.Content));
        Assert.Equal("jam", _view.Get(4).Content);
        Assert.Equal([2, 3, 4], _view.GetKeys());
    }

    [Fact]
    public void Refusals_name_the_record_and_change_nothing()
    {
        Refused("Can not find Jar to Int32: 9", () => _view.Get(9));
        Refused("Cannot add Jar with id: 1, because it already exists", () => _view.Add(new Jar(1, "more")));
        Refused("Cannot remove Jar with id: 9, because it does not exists", () => _view.Remove(9));
        Refused("Could not find: Jar with id: 9", () => _view.Set(new Jar(9, "")));
        // The key passed in must match the record's own key, and this jar has the default id 0.
        Refused("Cannot store Jar with id: 0 as 9", () => _view.AddOrSet(9, new Jar { Content = "no label" }));
        _view.RemoveIfPresent(9);

        Assert.Equal([1, 2, 3], _jars.Select(jar => jar.Id));
        // Neither the refusals nor the removal of an absent key may mark the view as changed.
        Assert.False(_view.IsDirty);
    }

    [Fact]
    public void Of_two_records_with_one_key_the_later_counts()
    {
        // The duplicate enters the list before the first lookup. Removing the key takes only the
        // later record, so the earlier one becomes visible again.
        _jars.Add(new Jar(2, "late beans"));
        Assert.Equal("late beans", _view.Get(2).Content);

        _view.Remove(2);
        Assert.Equal("beans", _view.Get(2).Content);
    }

    [Fact]
    public void Records_appended_from_outside_are_found_after_invalidation()
    {
        // This miss builds the lookup without 7, so the view must be told about a jar that is
        // appended behind its back.
        Assert.Null(_view.TryGet(7));
        _jars.Add(new Jar(7, "salt"));
        _view.InvalidateIndexLookupCache();

        Assert.Equal("salt", _view.TryGet(7)?.Content);
    }

    [Fact]
    public void Sets_hold_each_value_once()
    {
        // The set keeps its values in this list, so clearing the set empties the list as well.
        var values = new List<int> { 4, 5, 6 };
        var set = new ZoneSetResolver<int>(values);

        Refused("Cannot add Int32 with id: 5, because it already exists", () => set.Add(5));
        set.Remove(4);
        Assert.True(set.Contains(6));
        Refused("Cannot remove Int32 with id: 4, because it does not exists", () => set.Remove(4));

        set.Clear();
        Assert.False(set.Contains(6));
        Assert.Empty(values);
    }

    [Fact]
    public void Refusals_call_a_type_by_its_name_in_the_design_data()
    {
        var types = new ZoneSetResolver<Key>([]);
        // A value without a name is written as its type and number, here Key_5.
        Refused("Cannot remove Key with id: Key_5, because it does not exists", () => types.Remove((Key)5));
    }

    [Fact]
    public void Pairs_of_keys_are_unique_together()
    {
        var view = new ZoneMultiKeySingleContainerListResolver<Jar, int, string>(jar => jar.Id, jar => jar.Content, _jars);
        // Id 2 is already taken by beans, but the pair with peas is new and therefore allowed.
        view.Add(new Jar(2, "peas"));

        Assert.Equal(["beans", "peas"], view.Get(2).Select(jar => jar.Content));
        view.Remove(2, "beans");
        Assert.True(view.Contains(2, "peas"));

        Refused("Can not find Jar to Int32:2, System.String:beans", () => view.Get(2, "beans"));
        Refused("Cannot add Jar with id: 2.peas, because it already exists", () => view.Add(new Jar(2, "peas")));
        Refused("Cannot remove Jar with id: 2.beans, because it does not exists", () => view.Remove(2, "beans"));
        Refused("Could not find: Jar with id: 2.beans", () => view.Set(new Jar(2, "beans")));
    }

    [Fact]
    public void Shared_keys_give_all_their_records_in_order()
    {
        _jars.Add(new Jar(1, "figs"));
        // One view reads a single list, the other reaches it through a shelf. Each gets its own
        // copy of the jars, so the changes made to one cannot affect the other.
        IZoneDuplicateKeysListWriteAccess<Jar, int>[] views =
        [
            new ZoneDuplicateKeysSingleContainerListResolver<Jar, int>([.. _jars], jar => jar.Id),
            new ZoneDuplicateKeysListResolver<Shelf, Jar, int>([new Shelf(1, [.. _jars])], shelf => ref shelf.Jars!, jar => jar.Id),
        ];

        foreach (var view in views)
        {
            Assert.Equal(["plums", "figs"], view.Get(1).Select(jar => jar.Content));
            view.Add(new Jar(1, "dates"));
            view.RemoveFirst(1);
            // Removing an absent key does nothing here, and reading one gives an empty result
            // instead of a refusal.
            view.RemoveFirst(9);
            Assert.Equal(["figs", "dates"], view.Get(1).Select(jar => jar.Content));
            Assert.Empty(view.Get(9));
            Assert.False(view.Contains(9));
        }
    }

    [Fact]
    public void A_record_is_found_by_each_key_that_it_names()
    {
        List<Jar> jars = [new(1, "plums", 10, 20), new(2, "beans", 20)];
        // The jar's Uses are its keys, so one jar is found under several of them.
        var view = new ZoneMultiKeyMultiValueDictionary<Jar, int>(jar => [.. jar.Uses], jars);
        view.Add(new Jar(3, "honey", 30, 10));

        Assert.Equal(["plums", "honey"], view.Get(10).Select(jar => jar.Content));
        // The first jar with key 20 is plums, so beans is what remains. An absent key is refused
        // here, unlike in the views with shared keys above.
        view.RemoveFirst(20);
        Assert.Equal(["beans"], view.Get(20).Select(jar => jar.Content));
        Refused("Can not find Jar to Int32: 40", () => view.Get(40));
    }

    private static void Refused(string message, Action operation) =>
        Assert.Equal(message, Assert.Throws<ZoneSimulationException>(operation).Message);

    /// <summary>
    /// Takes calls that return a value. The block body discards the result, which selects the
    /// Action overload instead of calling this one again.
    /// </summary>
    private static void Refused(string message, Func<object?> operation) => Refused(message, () => { operation(); });
}
