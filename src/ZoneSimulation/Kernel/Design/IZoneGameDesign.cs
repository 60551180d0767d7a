namespace Modules.ZoneSimulation;

/// <summary>The complete design data of a zone.</summary>
public interface IZoneGameDesign : ITransitioningDesignAccess;

/// <summary>The design data from which a simulation is created.</summary>
public interface IZoneGameDesignBootstrap : IZoneGameDesign;
