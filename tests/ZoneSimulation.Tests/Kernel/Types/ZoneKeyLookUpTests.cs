/*
 * Fills the process-wide lookup tables with a small mapping and checks the answers for archetypes
 * and groups. The test framework creates a new instance for each test, so the tables are saved,
 * replaced and put back around every single one. A key may have one archetype at most but can be
 * in several groups, and the two tables treat repeated keys accordingly.
 */
namespace Pallmere.ZoneSimulation.Tests.Types;

/// <summary>The tables are shared by the whole process, so nothing else may run at the same time as these tests.</summary>
[CollectionDefinition(nameof(ZoneKeyLookUpTests), DisableParallelization = true)]
[Collection(nameof(ZoneKeyLookUpTests))]
public sealed class ZoneKeyLookUpTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this captures the tables before
    /// Initialize replaces them.
    /// </summary>
    private readonly (IZoneKeyToGroupMap, IGenericLookUpCache<Key, ZoneArchetype>) _before =
        (ZoneKeyLookUp.GroupCache, ZoneKeyLookUp.ArchetypeCache);

    public ZoneKeyLookUpTests() => new ZoneEnumsMapping
    {
        ArchetypeEntries =
        [
            new() { ZoneType = ZoneArchetype.Animals, Keys = [Key.Cow, Key.Chicken] },
            new() { ZoneType = ZoneArchetype.BoatType, Keys = [] },
        ],
        GroupEntries =
        [
            new() { ZoneType = ZoneTypeNames.Group.DomesticAnimals, Keys = [Key.Cow, Key.Chicken] },
            new() { ZoneType = ZoneTypeNames.Group.Collectables, Keys = [Key.Eggs, Key.Cow] },
        ],
    }.Initialize();

    /// <summary>
    /// Without this, later tests in the process would see the small mapping.
    /// </summary>
    public void Dispose() => (ZoneKeyLookUp.GroupCache, ZoneKeyLookUp.ArchetypeCache) = _before;

    [Fact]
    public void A_key_has_one_archetype_and_any_number_of_groups()
    {
        Assert.Equal(ZoneArchetype.Animals, ZoneKeyLookUp.GetArchetype(Key.Cow));
        Assert.Equal([Key.Cow, Key.Chicken], ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.Animals));

        // Cow is listed under two groups, and both come back in the order of the entries.
        Assert.Equal(
            [ZoneTypeNames.Group.DomesticAnimals, ZoneTypeNames.Group.Collectables],
            ZoneKeyLookUp.GetGroups(Key.Cow));
        Assert.True(ZoneKeyLookUp.IsInGroup(Key.Eggs, ZoneTypeNames.Group.Collectables));
        Assert.False(ZoneKeyLookUp.IsNotInAnyGroups(Key.Eggs, [ZoneTypeNames.Group.Crops, ZoneTypeNames.Group.Collectables]));
        Assert.True(ZoneKeyLookUp.IsNotInAnyGroups(Key.Eggs, [ZoneTypeNames.Group.Crops]));
    }

    [Fact]
    public void A_key_that_is_listed_nowhere_belongs_to_nothing()
    {
        Assert.Equal(ZoneArchetype.None, ZoneKeyLookUp.GetArchetype(Key.Axe));
        // GetArchetype answers None for an unlisted key, yet None does not count as an archetype
        // that the key has.
        Assert.False(ZoneKeyLookUp.HasArchetypeType(Key.Axe, ZoneArchetype.None));
        Assert.Empty(ZoneKeyLookUp.GetGroups(Key.Axe));
        Assert.True(ZoneKeyLookUp.IsNotInAnyGroups(Key.Axe, []));
    }

    /// <summary>
    /// Cow appears under both archetypes, which leaves no single answer for the lookup. The group
    /// entries above repeat Cow without harm.
    /// </summary>
    [Fact]
    public void Two_archetypes_for_one_key_are_refused() => Assert.Throws<ArgumentException>(
        () => ZoneEnumsMapping.ConvertCache<Key, ZoneArchetype>(
        [
            new() { ZoneType = ZoneArchetype.Animals, Keys = [Key.Cow] },
            new() { ZoneType = ZoneArchetype.BoatType, Keys = [Key.Cow] },
        ]));
}
