namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>Where a record stands among the lists of many containers.</summary>
internal readonly record struct CompositeIndex<TDataType>(List<TDataType> List, int IndexInsideList)
{
    public TDataType Record => List[IndexInsideList];
}
