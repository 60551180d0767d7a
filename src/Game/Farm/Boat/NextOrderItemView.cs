namespace Pallmere.Game.Farm;

/// <summary>Shows a good that the ferry will ask for next time.</summary>
public sealed class NextOrderItemView : Component
{
    [UiRef] public ZoneTypeImage ZoneTypeImage = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    public Key ZoneType => ZoneTypeImage.ZoneType;

    public void Init(Key key)
    {
        ZoneTypeImage.ZoneType = key;
        TooltipSource.ZoneTypeSource = key;
        SceneObject.ActiveSelf = true;
    }
}
