namespace Modules.ZoneSimulation;

/// <summary>Gives the field that holds a container's list, so that a missing list can be created in place.</summary>
public delegate ref List<TDataType> InnerListResolver<TDataType, in TContainerType>(TContainerType container);
