namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>One of the overlapping circles that make up a stage, in cells.</summary>
public record struct Ball(float PositionX, float PositionY, float Radius);
