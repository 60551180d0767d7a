/*
 * Checks how ids compare, sort and turn into text. Typed ids and references are built straight
 * from integer keys, and the loosely typed IdData rows supply label cases with some name fields
 * missing. The message test first loads design names through the static GameIdMeta, so those names
 * outlive that test's own instance.
 */
namespace Pallmere.ZoneSimulation.Tests.Ids;

public class IdTests
{
    [Fact]
    public void Only_key_0_is_invalid()
    {
        Assert.True(default(EntityId).IsInvalid);
        Assert.True(EntityIdConstants.OldHomeStage.IsValid);
        Assert.True(EntityIdConstants.OldHomeStage.Key < 0);
    }

    [Fact]
    public void A_reference_equals_the_entity_it_names_but_ids_of_other_kinds_stay_apart()
    {
        var reference = new EntityReference(7);
        EntityId id = reference;

        Assert.Equal(new EntityId(7), id);
        Assert.True(reference == id && id == reference);
        Assert.True(reference.Equals((object)id));
        // Equality through object is one-sided: the reference accepts a boxed EntityId, but the
        // EntityId refuses a boxed reference. With the static types known, == holds in both
        // directions.
        Assert.False(id.Equals((object)reference));
        Assert.False(id.Equals((object)new ProcessId(7)));
    }

    [Fact]
    public void Ids_sort_by_their_signed_keys() =>
        Assert.Equal([-5, 0, 3], new[] { new EntityId(3), new EntityId(-5), new EntityId(0) }.Order().Select(id => id.Key));

    [Fact]
    public void Messages_name_an_id_once_the_design_names_are_known()
    {
        // One key gets a name and its neighbour none, so both message forms can be checked against
        // the same table.
        GameIdMeta.Initialize(new Dictionary<int, string> { [120_019] = "Harbour" });

        Assert.Equal("Stage: 120019 (Harbour)", GameIdMeta.GetName(new EntityId(120_019), "Stage"));
        Assert.Equal("Stage: 120018", GameIdMeta.GetName(new EntityId(120_018), "Stage"));
        Assert.Equal("", GameIdMeta.GetNameOnly(new EntityId(120_018)));
    }

    /// <summary>
    /// The rows fix the precedence: a non-empty alias, then the zone type, then the context. The
    /// last row has both Quest and type 5 and yields "9 Key_5".
    /// </summary>
    public static TheoryData<IdData, string> Labels => new()
    {
        { new IdData { Key = 9, Alias = "Mill", IdType = (IdType)8 }, "9 Mill" },
        { new IdData { Key = 9, IdType = IdType.ProcessId, IdContext = IdContext.Process }, "9 Process" },
        { new IdData { Key = 9, Alias = "", IdType = IdType.EntityId, IdContext = IdContext.Quest }, "9 Quest" },
        { new IdData { Key = 9, IdType = IdType.EntityId, ZoneType = (Key)5 }, "9 Key_5" },
        { new IdData { Key = 9, IdType = IdType.Enum, IdContext = IdContext.Quest, ZoneType = (Key)5 }, "9 Key_5" },
    };

    [Theory, MemberData(nameof(Labels))]
    public void An_id_is_labelled_by_the_best_name_it_has(IdData id, string label) => Assert.Equal(label, id.PrettyString());
}
