/*
 * Turns the settings of a crop and the state of a plot into instanced plants, and animates how
 * they appear and how they are harvested. The owner calls Initialize and SetCropSettings, sets
 * State and GrowingState, and then calls UpdateVisuals, which picks the mesh, the material and the
 * places. Growing and harvesting share one tween, and _isPopping tells which of them is running,
 * since a harvest must finish with the old mesh. A selection can replace the material for a while
 * through GetMaterials and SetMaterials.
 */
namespace Pallmere.Game.Farm;

/// <summary>Draws the plants of a plot, all with the same mesh.</summary>
public sealed class FarmPlotCropRenderView : Component, ISelectionMaterialRenderer, ICropRenderView
{
    private const float ShowSeconds = 0.7f;
    private const float PopSeconds = 0.32f;

    private static readonly ShaderProperty CropBendStrengthId = "_CropBendStrength";
    private static readonly ShaderProperty VariationColorId = "_VariationColor";
    /// <summary>
    /// Both curves map the share of PopSeconds to a scale factor. The plants swell to 1.12 in width
    /// and 1.35 in height after about a third of the time, then shrink to 0.05.
    /// </summary>
    private static readonly KeyCurve PopWidth = KeyCurve.Smooth((0, 1), (0.3f, 1.12f), (1, 0.05f));
    private static readonly KeyCurve PopHeight = KeyCurve.Smooth((0, 0.8f), (0.35f, 1.35f), (1, 0.05f));

    private ColliderDefinition _cropSizeCollider;
    private float _cameraTilde;
    /// <summary>
    /// The material set from outside, or null while the crop's own one is used.
    /// </summary>
    private Material? _overrideMaterial;
    private Tween? _tween;
    private bool _isPopping;
    /// <summary>
    /// The state and stage that were last animated. They keep repeated updates of the same stage
    /// from playing the animation again.
    /// </summary>
    private (FarmPlotState State, int Stage) _lastAnimated;

    /// <summary>Draws the plants. It has its own object, which the animations stretch.</summary>
    public required InstancedRenderer Plants { get; init; }

    /// <summary>Visible while a character boosts the plot.</summary>
    public SceneObject? GachaBoostEffect { get; init; }

    public FarmPlotState State { get; set; }

    public int GrowingState { get; set; }

    public FarmPlotCropSettings? CropSettings { get; private set; }

    private Material? CurrentMaterial => _overrideMaterial ?? CropSettings?.CropsMaterial;

    /// <summary>Returns the places of the plants, row by row. The same seed always gives the same field.</summary>
    public static Matrix4x4[] LayOut(FarmPlotCropSettings crop, float plotWidth, float yaw, int seed)
    {
        // A negative count becomes 0 and gives an empty field. The division by it below is done in
        // floats and doesn't throw.
        var count = Math.Max(crop.CropsPerLine, 0);
        var width = plotWidth * crop.CropGrowAreaRatio * (1 - crop.CropMargin);
        var square = width / count;
        var random = new Random(seed);
        var places = new Matrix4x4[count * count];
        for (var i = 0; i < places.Length; i++)
        {
            // One draw serves the whole plant. Turned shifts it so that height and position don't
            // rise together: 0.5 becomes 0.8, 0.1 and 0.3.
            var draw = random.NextSingle();
            // The factor runs from 1 - 2v up to 1. With a variation v of 0.2 and a turned draw of
            // 0.8 it is 1 - 0.4 * 0.2 = 0.92.
            var height = crop.CropHeight * (1 + (2 * Turned(draw, 0.3f) - 2) * Math.Clamp(crop.CropHeightVariation, 0, 1));
            var shift = (new Vector2(Turned(draw, 0.6f), Turned(draw, 0.8f)) - new Vector2(0.5f)) * crop.CropPositionVariation;
            // Column and row give the middle of a square, and half the width is taken off to
            // centre the field. With 3 plants per line and a width of 6, plant 0 stands at -2 and
            // plant 4 at 0 on both axes, before any shift.
            var spot = (new Vector2(i % count, i / count) + new Vector2(0.5f) + shift) * square - new Vector2(width / 2);
            // A draw above 0.5 mirrors the plant, which makes one mesh look like two. Scaling
            // comes first and moving last, so each plant turns around its own foot.
            places[i] = Matrix4x4.CreateScale(draw > 0.5f ? -crop.CropWidth : crop.CropWidth, height, crop.CropWidth)
                * Matrix4x4.CreateFromQuaternion(
                    Rotation.Euler(0, yaw + crop.CropRotation, (draw - 0.5f) * 180 * crop.CropRotationVariation))
                * Matrix4x4.CreateTranslation(spot.X, crop.CropsElevation * height / 2, spot.Y);
        }

        return places;

        static float Turned(float draw, float by) => (draw + by) % 1;
    }

    /// <param name="cameraTilde">The rotation of every plant in degrees.</param>
    public void Initialize(ColliderDefinition cropSizeCollider, float cameraTilde)
    {
        _cropSizeCollider = cropSizeCollider;
        _cameraTilde = cameraTilde;
    }

    public void SetCropSettings(FarmPlotCropSettings settings) => CropSettings = settings;

    public void UpdateVisuals(bool playTransitionAnimation, bool isBoosted)
    {
        GachaBoostEffect?.ActiveSelf = isBoosted;
        // The plot is already empty while its plants still pop. Going on would clear the mesh at
        // once and cut the animation off.
        if (_isPopping && State == FarmPlotState.Empty)
            return;
        // The plot has a new crop already. The pop has to end before the mesh is set, because
        // EndPop clears the mesh and would remove the new plants.
        if (_isPopping)
            _tween!.Kill(complete: true);
        Plants.Mesh = GetMesh();
        if (CropSettings != null)
        {
            UpdateMaterial();
            // The instance id as seed gives plots different fields but keeps each plant in place
            // from one update to the next.
            Plants.Set(LayOut(CropSettings, _cropSizeCollider.BoxSize.X, _cameraTilde, SceneObject.InstanceId));
        }

        if (!playTransitionAnimation || _lastAnimated == (State, GrowingState))
            return;
        _lastAnimated = (State, GrowingState);
        // An animation that is still running goes on instead of starting again, and the plants
        // rise from half to full height.
        _tween ??= Tween.Value(0.5f, 1, ShowSeconds, height => Stretch(1, height, 0))
            .With(Eases.OutCubic)
            .For(this)
            .Then(() => _tween = null)
            .Play();
    }

    /// <summary>Makes the current plants jump out of the ground and disappear.</summary>
    public void PlayHarvestAnimation()
    {
        _tween?.Kill(complete: true);
        _isPopping = true;
        // Lets the next crop be animated even if it starts in the state and stage that were shown
        // last.
        _lastAnimated = default;
        _tween = Tween.Value(0, 1, PopSeconds, share => Stretch(PopWidth.At(share), PopHeight.At(share), 1.4f * share * share))
            .With(Eases.Linear).For(this).Then(EndPop).Play();
    }

    public void SetPropertyBlock(ShaderValues propertyBlock) => Plants.Values = propertyBlock;

    public Material?[] GetMaterials() => [CurrentMaterial];

    public void SetMaterials(Material?[] materials)
    {
        var material = materials.FirstOrDefault();
        // Getting the crop's own material back clears the override, so a later crop shows its own
        // material and not this one.
        _overrideMaterial = CropSettings == null || material == CropSettings.CropsMaterial ? null : material;
        UpdateMaterial();
    }

    public Bounds GetBounds()
    {
        // The box grows by the height of the plants and its centre rises by half of that, so the
        // bottom stays where it was. There is a mesh only if there are settings.
        var plants = new Vector3(0, GetMesh() is { } mesh ? mesh.Bounds.Size.Y * CropSettings!.CropHeight : 0, 0);
        return new Bounds(Transform.Position + _cropSizeCollider.Offset + plants / 2, _cropSizeCollider.BoxSize + plants);
    }

    public Component GetBaseComponent() => this;

    /// <summary>
    /// The stage wraps around if there are fewer meshes: stage 4 of 3 meshes shows mesh 1. An empty
    /// list shows nothing.
    /// </summary>
    private Mesh? GetMesh() => State switch
    {
        FarmPlotState.Completed => CropSettings?.FullGrownMesh,
        FarmPlotState.Producing when CropSettings?.GrowingMeshes is [_, ..] meshes => meshes[GrowingState % meshes.Count],
        _ => null,
    };

    private void UpdateMaterial()
    {
        Plants.Material = CurrentMaterial;
        if (CropSettings != null)
        {
            // An override gets the values too, so that selected plants bend and are coloured like
            // the others.
            CurrentMaterial!.Values.Set(CropBendStrengthId, CropSettings.CropBendStrength)
                .Set(VariationColorId, CropSettings.CropVariationColor);
        }
    }

    private void EndPop()
    {
        _isPopping = false;
        _tween = null;
        Plants.Mesh = null;
        // The pop ends with tiny plants lifted by 1.4, so without this the next crop would be
        // drawn that way.
        Stretch(1, 1, 0);
    }

    private void Stretch(float width, float height, float lift)
    {
        Plants.Transform.LocalScale = new Vector3(width, height, width);
        Plants.Transform.LocalPosition = new Vector3(0, lift, 0);
    }
}
