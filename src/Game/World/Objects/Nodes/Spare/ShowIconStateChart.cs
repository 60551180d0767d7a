/*
 * Goes through a loading state first, so the child starts only after the load activity has
 * completed. The instance is created at most once, stays in _iconGameObject, and from then on is
 * only switched on and off.
 */
namespace Pallmere.Game.World;

/// <summary>Shows a small model at the object while its child runs. The model is kept for the next run.</summary>
[Spare]
public sealed class ShowIconStateChart : BaseStateChart
{
    private SceneObject? _iconGameObject;

    [Install] public IAssetService AssetService = null!;

    public required BaseStateChart IconDisplayedStateChart { get; init; }

    public required AssetReference AssetReference { get; init; }

    public Vector3 IconPosition { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var loading = editor.State("Loading");
        var shown = editor.State("ShowIconState").NestWithResult(IconDisplayedStateChart, success, fail);
        init.Transition().Target(loading);
        loading.Do(LoadIcon);
        loading.Transition().Target(shown);
        // This makes the icon visible again on later runs, when LoadIcon finds it already there
        // and creates nothing.
        shown.Entry(() => _iconGameObject?.ActiveSelf = true);
    }

    protected override void OnCleanupNestingLevel(bool isTerminating) => _iconGameObject?.ActiveSelf = false;

    private void LoadIcon(IStateChartDoActivity activity)
    {
        // With an icon already present no load is started, so the activity has to be completed
        // here, or the chart would stay in Loading.
        if (_iconGameObject == null)
            AssetService.LoadAssetReference<Template>(AssetReference, OnIconLoaded, activity);
        else
            activity.Complete();
    }

    private void OnIconLoaded(Template? template)
    {
        // A null template leaves the field null, so the next run tries to load again. The last
        // check stops a second callback from adding a second icon, for example when the node was
        // left and entered again during a load.
        if (!this.IsAlive() || template == null || _iconGameObject != null)
            return;
        _iconGameObject = template.Instantiate(SceneObject);
        var icon = _iconGameObject.Transform;
        icon.LocalPosition = IconPosition;
        icon.LocalRotation = Quaternion.Identity;
        icon.LocalScale = Vector3.One;
        _iconGameObject.Get<ItemWarningIconView>()?.InitZoneType(WorldObject.ZoneType);
        // The node may have been left while the model was loading.
        _iconGameObject.ActiveSelf = IsActive;
    }
}
