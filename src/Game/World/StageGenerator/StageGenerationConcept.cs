/*
 * Holds the settings for generating a stage as plain data, together with a scene component through
 * which a tool can reach them. StageGenerationConcept stores sizes, a seed, shapes and areas,
 * partly in the small record structs nested in it, and computes or checks nothing.
 * StageConceptGenerationTool points to one concept and to the preview objects, and leaves its
 * drawing to a callback.
 */
using Pallmere.Pipeline;

namespace Pallmere.Game.World;

/// <summary>
/// The values are written out, so inserting or reordering a member doesn't change the number of
/// another.
/// </summary>
public enum StageConceptGenerationStageType
{
    StoryStage = 0,
    MseStage = 1,
}

public enum UnveilShapeType
{
    None = 0,
    Line = 1,
    Path1 = 2,
    Path2 = 3,
    Path3 = 4,
    Circle = 5,
    Circle2 = 6,
    Circle3 = 7,
    Circle4 = 8,
}

/// <summary>A designer's draft from which a tool can create a stage. The game itself doesn't use it.</summary>
public sealed class StageGenerationConcept : ConfiguredAsset
{
    public StageConceptGenerationStageType StageGenerationType;
    public int StageWidth = 300;
    public int StageHeight = 300;
    public uint Seed = 421337;
    public List<Ball> Balls = [];
    public List<BallConnection> Connections = [];
    public (int X, int Y) StartPosition;
    public (int X, int Y, int Z) EdgeNoise = (6, 4, 5);
    public List<ProgressionArea> ProgressionAreas = [];
    /// <summary>
    /// As a struct this is never null, but until it is set its two lists are null, unlike the list
    /// fields of this class, which start empty.
    /// </summary>
    public ProgressionArea LastArea;
    public List<FixedUnveilShape> FixedUnveilShapes = [];
    public List<UnveilShape> UnveilShapes = [];
    public int FenceMinWidth = 2;
    public int FenceMaxWidth = 3;
    public List<UnveilModification> UnveilModifications = [];
    public List<StageSpecificWorldObjectGroup> HighValueLootWorldObjectGroups = [];
    public StageWorldObjectGenerationSettings? StageWorldObjectGenerationConfig;
    public int TreasureInUnveilGroupChance = 10;
    public int FenceMinEnergy = 10;
    public int FenceMaxEnergy = 25;
    public RiftEnvironmentConfig? EnvironmentConfig;
    public Key Weather;
    public AssetVariation ThemeAssetVariation;
    public TemplateToolMseDataContainer? MseTemplate;

    /// <summary>The index of this stage among the stages of <see cref="MseTemplate"/>.</summary>
    public int MseStageIndex;

    public List<TreasurePocket> TreasurePockets = [];

    /// <summary>
    /// An element read from ProgressionAreas is a copy, so a changed field has to be written back
    /// to the list. The lists inside are shared by the copies.
    /// </summary>
    public record struct ProgressionArea(
        UnveilShape SplitShape, List<ZoneIntData> ProgressionGoal, int SpawnDistance, List<ZoneIntData> RequiredWorldObjects,
        uint AdditionalWorldObjectsSeed);

    public record struct UnveilShape(
        UnveilShapeType ShapeType, int StartX, int StartY, int TargetX, int TargetY, float LengthSpacing, float WidthSpacing);

    public record struct UnveilModification((int X, int Y) Original, (int X, int Y) Modification);

    public record struct StageSpecificWorldObjectGroup(List<Key> WorldObjects);

    public record struct TreasurePocket(int ProgressionArea, int PositionPixel, int SizeX, int SizeY, int EntrancePosition);

    /// <summary>
    /// Equality compares Cells and SpawnObjects by reference, so two shapes with the same cells in
    /// different sets are not equal.
    /// </summary>
    public record struct FixedUnveilShape(
        HashSet<int> Cells, ZoneStageUnveilGroupFlags Flags, List<FixedUnveilShape.SpawnData> SpawnObjects, object? SourceInfo)
    {
        public record struct SpawnData(ZoneKeyData ZoneType, int TargetCell, int TargetRotation, bool CreateFootprint);
    }
}

/// <summary>Lets a tool preview a concept in a scene.</summary>
public sealed class StageConceptGenerationTool : Component
{
    public Material? PreviewMaterial;
    public ProceduralEnvironmentView? PreviewTerrain;
    public FogView? PreviewFogView;
    public SceneObject? PreviewPlayerStart;
    public Transform? StageObjectParent;
    public Transform? UnveilGroupTransform;
    public StageGenerationConcept? Stage;
    /// <summary>
    /// Receives this component each time OnDrawGizmos is called; while it is null, nothing is drawn
    /// from here.
    /// </summary>
    public Action<StageConceptGenerationTool>? OnDrawGizmosCallback;

    /// <summary>Called by the tool when it draws its overlay.</summary>
    public void OnDrawGizmos() => OnDrawGizmosCallback?.Invoke(this);
}
