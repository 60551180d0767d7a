/*
 * Draws a building grid as one flat quad with a small texture, so that changed cells cost a
 * texture write and no new geometry. SetupGridView remembers the stage and passes on to
 * UpdateGridView, which keeps the grid, places the component in the world and then fills the
 * texture and the quad. The texture step has to come first, because it creates the material copy
 * that the quad receives. SetGridVisiblity and ResetVisuals draw again from the kept grid, so they
 * show nothing new until a grid has been set.
 */
namespace Pallmere.Game.World;

/// <summary>Shows on the ground which cells of a grid can be built on. Each cell is one byte of a small texture.</summary>
public sealed class BuildingGridView : Component
{
    /// <summary>
    /// ByteOf puts these numbers into the texture unchanged, so the material that reads the texture
    /// depends on their values.
    /// </summary>
    public const byte TextureInvisible = 0;
    public const byte TextureUsable = 1;
    public const byte TextureBlockedImmovable = 3;
    public const byte TextureBlocked = 4;
    public const byte TextureSelectedCell = 7;
    public const byte TextureSelectedConflicted = 8;
    public const byte TextureConflictedCell = 9;
    public const byte TexturePreferredPlacement = 10;
    public const string GridQuadName = "GridQuad";

    private static readonly ShaderProperty GridSizeX = "_GridSizeX";
    private static readonly ShaderProperty GridSizeY = "_GridSizeY";

    /// <summary>
    /// A mesh that is one unit wide and centred on its origin. It lies flat and faces up when it is rotated by 90 degrees about x.
    /// </summary>
    private static readonly Mesh Quad = new(
        [
            new(new(-0.5f, -0.5f, 0), -VectorMaths.Forward, uint.MaxValue, new(0, 0)),
            new(new(-0.5f, 0.5f, 0), -VectorMaths.Forward, uint.MaxValue, new(0, 1)),
            new(new(0.5f, 0.5f, 0), -VectorMaths.Forward, uint.MaxValue, new(1, 1)),
            new(new(0.5f, -0.5f, 0), -VectorMaths.Forward, uint.MaxValue, new(1, 0)),
        ],
        [0, 1, 2, 0, 2, 3]);

    /// <summary>
    /// This view's own copy of GridMaterial. The texture and grid size are set on the copy, so the
    /// shared material stays as it is.
    /// </summary>
    private Material? _assignedGridMaterial;
    private MeshRenderer? _gridQuad;
    private Texture? _gridMapTexture;
    private byte[] _bytes = [];
    private GridData? _grid;
    /// <summary>
    /// Kept as a field so that later calls of UpdateGridView draw in the same mode.
    /// </summary>
    private bool _onlySelection;

    [Install] public IInfoService InfoService = null!;

    public required Material GridMaterial { get; init; }

    /// <summary>The stage whose grid is shown.</summary>
    public EntityId GridId { get; private set; }

    /// <summary>The cells as they are shown, including the marks for the object that is being placed.</summary>
    public GridData? Grid => _grid;

    public void SetupGridView(GridData grid)
    {
        GridId = grid.StageId;
        UpdateGridView(grid);
    }

    public void UpdateGridView(GridData grid)
    {
        _grid = grid;
        var stage = InfoService.GameDesign.StageConfigs.Get(grid.StageId);
        // The grid's offset counts cells, so it is multiplied by the cell size before it is added
        // to the stage's offset. The grid's Y runs along the world's Z.
        Transform.Set(
            new Vector3(stage.OffsetX + grid.OffsetX * Cell.WorldSize, stage.OffsetY, stage.OffsetZ + grid.OffsetY * Cell.WorldSize),
            Quaternion.Identity);
        UpdateTexture(grid);
        UpdateQuad(grid);
    }

    public void SetGridVisiblity(bool show, bool onlySelection)
    {
        _onlySelection = onlySelection;
        if (_gridQuad.IsAlive())
            _gridQuad.Enabled = show;
        // The mode may have changed, so the texture is written again. Hiding skips this work,
        // since the next call that shows the grid does it.
        if (show && _grid != null)
            UpdateGridView(_grid);
    }

    /// <summary>Discards everything and creates it again.</summary>
    public void ResetVisuals()
    {
        DropVisuals();
        if (_grid != null)
            SetupGridView(_grid);
    }

    protected override void OnDestroyed() => DropVisuals();

    /// <summary>Returns the colour index of a cell. If several flags are set, the most important one decides.</summary>
    internal static byte ByteOf(ZoneGridFlags cell, bool onlySelection)
    {
        // The order of these checks is the ranking. A cell that is both Blocked and SelectedCell
        // gives 7, and one that is both Usable and PreferredPlacement gives 10.
        if (cell.HasFlag(ZoneGridFlags.Conflicted))
            return TextureConflictedCell;
        if (cell.HasFlag(ZoneGridFlags.SelectedCell))
            return TextureSelectedCell;
        if (cell.HasFlag(ZoneGridFlags.SelectedConflicted))
            return TextureSelectedConflicted;
        // From here on the flags describe the ground and not the selection, so in this mode a cell
        // with just Usable gives 0 instead of 1.
        if (onlySelection)
            return TextureInvisible;
        if (cell.HasFlag(ZoneGridFlags.BlockedByImmovable))
            return TextureBlockedImmovable;
        if (cell.HasFlag(ZoneGridFlags.Blocked))
            return TextureBlocked;
        if (cell.HasFlag(ZoneGridFlags.PreferredPlacement))
            return TexturePreferredPlacement;
        return cell.HasFlag(ZoneGridFlags.Usable) ? TextureUsable : TextureInvisible;
    }

    private void DropVisuals()
    {
        _gridMapTexture?.Dispose();
        // The fields are cleared because UpdateTexture decides by null whether to create the
        // texture and the material copy again.
        _gridMapTexture = null;
        _assignedGridMaterial?.Destroy();
        _assignedGridMaterial = null;
        // The quad has to be gone at once: ResetVisuals rebuilds directly afterwards, and
        // UpdateQuad would otherwise find the old one by its name.
        SceneObject.Find(GridQuadName)?.DestroyNow();
        _gridQuad = null;
    }

    private void UpdateTexture(GridData grid)
    {
        // The copy is made before the check for an empty grid, so that UpdateQuad has a material
        // to assign even then.
        _assignedGridMaterial ??= GridMaterial.Copy();
        if (grid.CellCountX <= 0 || grid.CellCountY <= 0)
            return;
        // A texture has a fixed size, so it is replaced when the cell counts change. Otherwise it
        // is reused and just its bytes are written.
        if (_gridMapTexture == null || _gridMapTexture.Width != grid.CellCountX || _gridMapTexture.Height != grid.CellCountY)
        {
            _gridMapTexture?.Dispose();
            _gridMapTexture = new Texture(grid.CellCountX, grid.CellCountY, TextureFormat.R8, isSmooth: false);
            _assignedGridMaterial.Values.Set("_MainTex", _gridMapTexture).Set(GridSizeX, (float)grid.CellCountX)
                .Set(GridSizeY, (float)grid.CellCountY);
        }

        // The buffer is as long as Cells, while the texture takes one byte per cell. A grid of 12
        // by 8 therefore needs 96 entries in Cells.
        if (_bytes.Length != grid.Cells.Length)
            _bytes = new byte[grid.Cells.Length];
        for (var i = 0; i < _bytes.Length; i++)
            _bytes[i] = ByteOf(grid.Cells[i], _onlySelection);
        _gridMapTexture.Write(_bytes);
    }

    private void UpdateQuad(GridData grid)
    {
        if (!_gridQuad.IsAlive())
        {
            // A quad that already exists under this name is taken over, so that no second one is
            // created.
            var quad = SceneObject.Find(GridQuadName) ?? new SceneObject(GridQuadName, SceneObject) { Layer = SceneObject.Layer };
            _gridQuad = quad.Get<MeshRenderer>() ?? quad.Add(new MeshRenderer { Mesh = Quad, CastsShadows = false });
        }

        _gridQuad.Material = _assignedGridMaterial;
        // The mesh is one unit wide, so its scale is its size in the world. The rotation below
        // turns its Y side into the depth along Z.
        _gridQuad.Transform.LocalScale = new Vector3(grid.CellCountX * Cell.WorldSize, grid.CellCountY * Cell.WorldSize, Cell.WorldSize);
        _gridQuad.Transform.LocalRotation = Rotation.Euler(90, 0, 0);
        // The mesh is centred on its origin, so it moves by half its size to put the grid's corner
        // on this component. With 10 by 6 cells it moves 5 cells along X and 3 along Z.
        _gridQuad.Transform.LocalPosition = new Vector3(grid.CellCountX, 0, grid.CellCountY) * Cell.WorldSize / 2;
    }
}
