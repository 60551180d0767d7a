/*
 * Defines the value types that describe an object to place, by key, spacing and upper edge, and
 * that combine it with a weight or a placement rule.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct StageGenerationOption
{
    public Key ZoneType;
    public int Spacing;
    public int UpperEdge;

    public StageGenerationOption(Key zoneType, int spacing, int upperEdge)
    {
        ZoneType = zoneType;
        Spacing = spacing;
        UpperEdge = upperEdge;
    }
}

[JsonRecord]
public struct StageGenerationWeightedOption
{
    public StageGenerationOption WorldObject;
    public int Weight;

    public StageGenerationWeightedOption(StageGenerationOption worldObject, int weight)
    {
        WorldObject = worldObject;
        Weight = weight;
    }
}

/// <summary>
/// Copying this struct copies only the reference to Objects, so a change to the list shows in all
/// copies.
/// </summary>
[JsonRecord]
public struct StageGenerationTreasurePocketOption
{
    public List<StageGenerationOption> Objects;
    public int Weight;

    public StageGenerationTreasurePocketOption(List<StageGenerationOption> objects, int weight)
    {
        Objects = objects;
        Weight = weight;
    }
}

/// <summary>
/// The constructor stores its arguments unchecked. A default value of this struct has the rule
/// PoiDistance, because that rule has the number 0.
/// </summary>
public struct StageGenerationRequiredWorldObject
{
    public StageGenerationOption WorldObject;
    public RequiredWorldObjectPlacementRule PlacementRule;
    public float TargetDistance;
    public bool Optional;

    public StageGenerationRequiredWorldObject(
        StageGenerationOption worldObject,
        RequiredWorldObjectPlacementRule rule,
        float targetDistance,
        bool optional)
    {
        WorldObject = worldObject;
        PlacementRule = rule;
        TargetDistance = targetDistance;
        Optional = optional;
    }
}

public enum RequiredWorldObjectPlacementRule
{
    PoiDistance = 0,
    NonFenceDistance = 1,
    RandomNonFence = 2,
}
