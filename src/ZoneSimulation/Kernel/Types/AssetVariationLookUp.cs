/*
 * Answers in both directions which group an asset variation belongs to. Map lists the variations
 * of each group by hand, and GenericCache inverts it once, when the class is first used. The query
 * methods read only that cache. Static fields are initialized from top to bottom, so
 * AssetVariations must stay above Map, and Map above GenericCache.
 */
namespace Modules.GameEnums;

/// <summary>Knows which variations of an asset belong together.</summary>
public static class AssetVariationLookUp
{
    /// <summary>
    /// Map holds this same array for ConstructionStep, so a change to an element shows in both.
    /// </summary>
    public static readonly AssetVariation[] AssetVariations =
    [
        AssetVariation.Step0,
        AssetVariation.Step1,
        AssetVariation.Step2,
        AssetVariation.Step3,
        AssetVariation.Step4,
        AssetVariation.Step5,
        AssetVariation.Step6,
    ];

    /// <summary>
    /// A variation may appear in only one group, or building GenericCache throws. None and
    /// ComplexityVariation have no entry.
    /// </summary>
    public static readonly IReadOnlyDictionary<AssetVariationGroup, AssetVariation[]> Map =
        new Dictionary<AssetVariationGroup, AssetVariation[]>
        {
            [AssetVariationGroup.ConstructionStep] = AssetVariations,
            [AssetVariationGroup.LevelVariation] =
            [
                AssetVariation.Level0,
                AssetVariation.Level1,
                AssetVariation.Level2,
                AssetVariation.Level3,
                AssetVariation.Level4,
                AssetVariation.Level5,
                AssetVariation.Level6,
                AssetVariation.Level7,
                AssetVariation.Level8,
                AssetVariation.Level9,
                AssetVariation.Level10,
            ],
            [AssetVariationGroup.NpcVariation] = [AssetVariation.AdventureNpc],
            [AssetVariationGroup.ThemeVariation] =
            [
                AssetVariation.Desert,
                AssetVariation.Fall,
                AssetVariation.Forest,
                AssetVariation.Snowy,
                AssetVariation.Tropical,
            ],
            [AssetVariationGroup.EventVariation] = [AssetVariation.Event],
        };

    public static IGenericLookUpCache<AssetVariation, AssetVariationGroup> GenericCache { get; } =
        new GenericLookUpCache<AssetVariation, AssetVariationGroup>(Map);

    /// <summary>
    /// An unlisted variation gives false for every group, even for None, whereas GetArchetype
    /// returns None for it.
    /// </summary>
    public static bool HasArchetypeType(AssetVariation variation, AssetVariationGroup group) =>
        GenericCache.TryGetValue(variation, out var value) && value == group;

    public static AssetVariationGroup GetArchetype(AssetVariation variation) =>
        GenericCache.TryGetValue(variation, out var group) ? group : AssetVariationGroup.None;

    /// <summary>
    /// Throws KeyNotFoundException for a group without an entry in Map, such as
    /// ComplexityVariation.
    /// </summary>
    public static IEnumerable<AssetVariation> GetZoneTypes(AssetVariationGroup group) => GenericCache.GetKeys(group);
}
