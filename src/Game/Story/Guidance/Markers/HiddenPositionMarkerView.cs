namespace Pallmere.Game.Story;

/// <summary>
/// The marker for an object that can't be clicked directly. A click on the marker either clicks the object or, if the object is in the fog,
/// leads to the obstacle that has to be cleared first.
/// </summary>
public sealed class HiddenPositionMarkerView : PositionMarkerView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [UiRef] public Button Button = null!;

    [UiRef] private readonly Image _question = null!;
    [UiRef] private readonly ZoneTypeImage _picture = null!;

    private bool _isInFog;

    /// <summary>The angle at which the bubble hangs over the object. Its picture stays upright.</summary>
    public override float Lean
    {
        get => base.Lean;
        set
        {
            base.Lean = value;
            Button.Transform.LocalEulerAngles = new Vector3(0, 0, -value);
        }
    }

    /// <param name="picture">The type to show, or null for an object in the fog.</param>
    public void ShowPicture(Key? picture)
    {
        _isInFog = picture == null;
        _question.SceneObject.ActiveSelf = _isInFog;
        _picture.SceneObject.ActiveSelf = !_isInFog;
        if (picture is { } type)
            _picture.SetZoneTypeAndCategory(type, AssetCategory.Icon);
    }

    public void Answer()
    {
        if (_isInFog)
            GuidanceService.GuideMeToClearUnveilGroup(InfoService.Stage.UnveilInfo.GetUnveilGroupFromEntity(Entity), null);
        else
            MessageHub.Publish(new EntityClickedEvent(Entity));
    }

    protected override void OnCreated() => Button.Clicked.Add(Answer);
}
