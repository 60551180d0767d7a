namespace Modules.ZoneSimulation;

/// <summary>The design data of a zone, found by key.</summary>
public interface IZoneGameDesign : ITransitioningDesignAccess;

/// <summary>The design data as the simulation is built over it.</summary>
public interface IZoneGameDesignBootstrap : IZoneGameDesign;
