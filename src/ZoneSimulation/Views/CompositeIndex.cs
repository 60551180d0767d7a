namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>Where a record stands among the lists of many containers.</summary>
public readonly record struct CompositeIndex(int ListIndex, int IndexInsideList)
{
    public static readonly CompositeIndex Invalid = new(-1, -1);

    public bool IsValid => ListIndex >= 0 && IndexInsideList >= 0;
}
