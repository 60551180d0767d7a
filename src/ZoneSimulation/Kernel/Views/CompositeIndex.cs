namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>The place of a record in one of many containers.</summary>
internal readonly record struct CompositeIndex<TDataType>(List<TDataType> List, int IndexInsideList)
{
    public TDataType Record => List[IndexInsideList];
}
