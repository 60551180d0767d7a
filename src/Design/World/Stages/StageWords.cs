namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>
    /// Declares a stage with its map, which is seen from above: the last row is y = 0. Every stage except the farm follows the farm.
    /// </summary>
    /// <param name="id">The id of the stage. By default it is calculated from the name.</param>
    /// <param name="open">The areas that are visible from the beginning. The area of the start always is.</param>
    /// <param name="things">The objects. Each has a letter of the legend at its lower left cell, and @ marks the start. Dots and spaces are
    /// empty, and so is +, which can be used to draw the rest of a footprint.</param>
    /// <param name="areas">The areas of the fog, with a letter for each cell. The drawing can also be smaller by a whole factor, and then
    /// has a letter for each square of cells.</param>
    public static StageDraft Stage(
        string name, EntityId id, ZoneStageType type, string open = "", string things = "@", string areas = "a",
        params (char, Piece)[] legend)
    {
        var map = new TextMap(things, areas);
        var meta = new StageMetaData
        {
            StageId = Draft.Current.Claim(name, id),
            PreviousStage = id == HomeStage || type is Event or TimedStage or MazeEventStage or ProceduralStage ? default : HomeStage,
            StageType = type,
            WeatherCondition = Sun,
            Size = map.Size,
            PlayerStartPosition = map.Start,
            BuildingGridArea = type == Buildable ? new(0, 0, map.Size.X, map.Size.Y) : default,
        };
        RuntimeEditorCode.CreateAsset(meta, SharedDataPath.GetStageMetaDataFilePath(name));
        RuntimeEditorCode.CreateAsset(new DavoStageData(meta), SharedDataPath.GetDavoStageDataFilePath(name));
        Registry.AddData(meta.Id, meta, shouldDirtyCache: true);

        var stage = new StageDraft(name);
        new StageLayout(stage).Draw(map, legend.ToDictionary());
        return stage.Mark(open, ZoneStageUnveilGroupFlags.InitiallyUnveiled);
    }

    /// <summary>Declares a stage to explore. Its fog isn't drawn, because it disappears wherever the player can walk.</summary>
    /// <param name="drawing">The objects as in <see cref="Stage"/>, with # for a thicket or cliff, ~ for water and = for water under a
    /// bridge.</param>
    /// <param name="legend">The letters of this map, in addition to those of the obstacles. If both contain the same letter, this one is
    /// used.</param>
    public static StageDraft WildStage(string name, EntityId id, string drawing, params (char, Piece)[] legend) =>
        WildStage(name, id, Exploration, drawing, legend);

    /// <summary>Declares the stage of an event in the same way.</summary>
    public static StageDraft WildStage(string name, EntityId id, ZoneStageType type, string drawing, params (char, Piece)[] legend)
    {
        var map = new WildMap(drawing);
        var scenery = $"{WildFog.Scenery}";
        Draft.Current.Later(Phase.Maps, () => new WildFog(StageNamed(name), map).Cut());
        return Stage(name, id, type, open: scenery, map.Things, areas: scenery, ObstaclesSheet.LegendWith(legend))
            .Mark(scenery, ZoneStageUnveilGroupFlags.ContainsBlocker | ZoneStageUnveilGroupFlags.IgnoredByGuidance);
    }

    /// <summary>The quarter turns with which a character faces the viewer.</summary>
    public const int ToViewer = 2;

    /// <summary>Returns a stage that any sheet declares.</summary>
    public static StageDraft StageNamed(string name) => new(name);

    /// <summary>Creates an entry of a legend that needs more than its type.</summary>
    /// <param name="name">The name by which quests refer to the object. It also keeps the object's id if the object is moved.</param>
    /// <param name="turn">The rotation in quarter turns.</param>
    /// <param name="step">The number of completed construction steps, where 0 is a ruin. By default the object is finished.</param>
    /// <param name="hidden">Whether the object appears when a quest reveals it, and not with its area. Such objects can overlap
    /// others.</param>
    /// <param name="parked">Whether the object is a character that waits outside the map until a quest needs it.</param>
    /// <param name="id">The id, if it is used in code.</param>
    public static Piece Placed(
        Key type, string? name = null, int turn = 0, int? step = null, bool hidden = false, bool parked = false, EntityId id = default) =>
        new(type) { Name = name, Turn = turn, Step = step, IsHidden = hidden, IsParked = parked, Id = id };
}

/// <summary>The object that a letter of a map represents. See <see cref="Words.Placed"/>.</summary>
public sealed record Piece(Key Type)
{
    public string? Name { get; init; }
    public EntityId Id { get; init; }
    public int Turn { get; init; }
    public int ViewRotation { get; init; }
    public int? Step { get; init; }
    public bool IsHidden { get; init; }
    public bool IsParked { get; init; }
    public bool IsIgnoredByGuidance { get; init; }

    /// <summary>
    /// The earlier cells of objects without a name that were moved. The objects keep the ids of these cells, in the order of the map from
    /// the lower left.
    /// </summary>
    public (int X, int Y)[] FormerCells { get; init; } = [];

    public static implicit operator Piece(Key type) => new(type);
}
