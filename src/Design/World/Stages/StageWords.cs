namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>A stage and its map, seen from above: the last row is y = 0. Every stage but home follows home.</summary>
    /// <param name="id">The default takes the id of the name.</param>
    /// <param name="open">The areas that begin unveiled. That of the start always does.</param>
    /// <param name="things">
    /// A letter of the legend at each object's lower left cell, and @ at the start. Dots and blanks are empty, and so is +, for
    /// drawing the rest of a footprint.
    /// </param>
    /// <param name="areas">A letter for each cell's area, or for each square of cells when it is smaller by a whole factor.</param>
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

    /// <summary>A stage to explore. Its fog needs no drawing: it lifts as far as the player can walk.</summary>
    /// <param name="drawing">As <see cref="Stage"/>'s things, with # for thicket or cliff, ~ for water and = for water under a bridge.</param>
    /// <param name="legend">Beside the letters of the obstacles. Where both have the same letter, the stage's own counts.</param>
    public static StageDraft WildStage(string name, EntityId id, string drawing, params (char, Piece)[] legend) =>
        WildStage(name, id, Exploration, drawing, legend);

    /// <summary>The same for the stage of an event.</summary>
    public static StageDraft WildStage(string name, EntityId id, ZoneStageType type, string drawing, params (char, Piece)[] legend)
    {
        var (map, scenery) = (new WildMap(drawing), $"{WildFog.Scenery}");
        Draft.Current.Later(Phase.Maps, () => new WildFog(StageNamed(name), map).Cut());
        return Stage(name, id, type, open: scenery, map.Things, areas: scenery, ObstaclesSheet.LegendWith(legend))
            .Mark(scenery, ZoneStageUnveilGroupFlags.ContainsBlocker | ZoneStageUnveilGroupFlags.IgnoredByGuidance);
    }

    /// <summary>A stage that any sheet declares.</summary>
    public static StageDraft StageNamed(string name) => new(name);

    /// <summary>An object of a legend that needs more than its type.</summary>
    /// <param name="name">Lets quests name it, and keeps its id when it is moved.</param>
    /// <param name="turn">In quarters.</param>
    /// <param name="step">The construction steps that are done: 0 is a ruin. Without it, it is finished.</param>
    /// <param name="hidden">It doesn't come with its area, but when a quest unveils it. It may overlap others.</param>
    /// <param name="parked">A character who waits off the map until a quest calls.</param>
    /// <param name="id">For the ids that the code names.</param>
    public static Piece Placed(
        Key type, string? name = null, int turn = 0, int? step = null, bool hidden = false, bool parked = false, EntityId id = default) =>
        new(type) { Name = name, Turn = turn, Step = step, IsHidden = hidden, IsParked = parked, Id = id };
}

/// <summary>What a letter of a map stands for. See <see cref="Words.Placed"/>.</summary>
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

    /// <summary>For unnamed objects that were moved: they keep the ids of these cells, in the map's order from the lower left.</summary>
    public (int X, int Y)[] FormerCells { get; init; } = [];

    public static implicit operator Piece(Key type) => new(type);
}
