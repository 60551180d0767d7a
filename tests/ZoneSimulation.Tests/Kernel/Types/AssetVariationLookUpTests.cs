/*
 * Checks that the three ways to ask for the group of a variation agree: the direct lookup, the
 * yes-or-no question and the lists in the map.
 */
namespace Pallmere.ZoneSimulation.Tests.Types;

public sealed class AssetVariationLookUpTests
{
    [Theory]
    [InlineData(AssetVariation.Step6, AssetVariationGroup.ConstructionStep)]
    [InlineData(AssetVariation.Level10, AssetVariationGroup.LevelVariation)]
    [InlineData(AssetVariation.Female, AssetVariationGroup.None)]
    public void A_variation_is_in_one_group_at_most_which_lists_it(AssetVariation variation, AssetVariationGroup group)
    {
        // None stands for no group, so a variation such as Female must be denied for every group,
        // None included.
        AssetVariationGroup[] expected = group == AssetVariationGroup.None ? [] : [group];

        Assert.Equal(group, AssetVariationLookUp.GetArchetype(variation));
        Assert.Equal(expected, Enum.GetValues<AssetVariationGroup>().Where(x => AssetVariationLookUp.HasArchetypeType(variation, x)));
        Assert.Equal(expected, AssetVariationLookUp.Map.Keys.Where(x => AssetVariationLookUp.GetZoneTypes(x).Contains(variation)));
    }
}
