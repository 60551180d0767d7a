/*
 * Describes a stage's identity, size, start position and surroundings, and defines how its cells
 * are numbered. Code that reads the flat array of unveil groups relies on GetCellIndex and Size,
 * so a change of the width gives existing cells other positions. Validate fits the building area
 * into the size and must run after either is edited.
 */
using System.Drawing;
using System.Numerics;

namespace Pallmere.Pipeline;

public enum StageExportType
{
    Production = 0,
    Testing = 1,
    DoNotExport = 2,
}

/// <summary>The properties of a stage. The objects on it belong to its <see cref="DavoStageData"/>.</summary>
public sealed class StageMetaData : BaseEntityConfigData, IStageId, IIdAssets
{
    public const string MetaSuffix = "_Meta";

    public EntityId StageId;
    public EntityReference PreviousStage;
    public StageMetaData? DavoPreviousStage;
    public Vector3 Offset;
    public (int X, int Y) PlayerStartPosition;
    public Rectangle BuildingGridArea;
    public ZoneStageType StageType;
    public StageExportType ExportType;
    public Key WeatherCondition;
    public ZoneKeyData? DavoWeatherCondition;
    public List<Key> PlayerCharacters = [];
    public AssetVariation Theme;

    /// <summary>The size in cells.</summary>
    public (int X, int Y) Size;

    public List<IdAsset> Assets { get; set; } = [];

    /// <summary>
    /// Derived from StageId, so ReplaceId has to change only that field.
    /// </summary>
    public override int Id => StageId.Key;

    public override IdContext IdContext => IdContext.Stage;

    /// <summary>
    /// Through this interface the name has no suffix, while the asset's own Name keeps it.
    /// </summary>
    string IIdAssets.Name => GetStageName();

    protected override string EntityName => GetStageName();

    /// <summary>
    /// Returns a function that maps the path of this asset to that of a sibling: with "_davo",
    /// "Forest_Meta.asset" becomes "Forest_davo.asset".
    /// </summary>
    public static Func<string, string> GetAssetPathWithSuffix(string suffix) => path => path.Replace(MetaSuffix, suffix);

    public string GetStageName() => Name.Replace(MetaSuffix, "");

    public string GetFileName() => Name + ".asset";

    public EntityId GetStageId() => StageId;

    /// <summary>
    /// Check this before using GetCellIndex, since a wrong x can still give an index inside the
    /// array.
    /// </summary>
    public bool IsValidCellPosition(int x, int y) => x >= 0 && x < Size.X && y >= 0 && y < Size.Y;

    /// <summary>
    /// Cells are numbered row by row: with a width of 10, (3, 2) is 23.
    /// </summary>
    public int GetCellIndex(int x, int y) => x + y * Size.X;

    public override bool ReplaceId(int oldId, int newId)
    {
        // An id other than the stage's own is left to the base class.
        if (oldId != Id)
            return base.ReplaceId(oldId, newId);
        StageId = new EntityId(newId);
        return true;
    }

    /// <summary>Keeps the building area on the grid. Call this after an edit.</summary>
    public void Validate()
    {
        // The corner is limited first, because the largest possible width and height depend on it.
        // With a size of 100, an area at 90 with a width of 20 is cut to 10, and one that starts
        // at 100 or beyond gets a width of 0.
        var x = Math.Clamp(BuildingGridArea.X, 0, Size.X);
        var y = Math.Clamp(BuildingGridArea.Y, 0, Size.Y);
        BuildingGridArea = new Rectangle(x, y, Math.Min(BuildingGridArea.Width, Size.X - x), Math.Min(BuildingGridArea.Height, Size.Y - y));
    }
}
