namespace Modules.ZoneSimulation;

/// <summary>Returns the field with a container's list by reference, so that a missing list can be created.</summary>
public delegate ref List<TDataType> InnerListResolver<TDataType, in TContainerType>(TContainerType container);
