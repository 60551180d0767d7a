namespace Pallmere.Game.Ui;

/// <summary>The picture of a type within a world object's warning sign, which keeps out of cinematics.</summary>
public sealed class ItemWarningIconView : Component, IUpdate
{
    [Install] public ICinematicService CinematicService = null!;
    [UiRef] public ZoneTypeImage ItemImage = null!;
    [UiRef] public SceneObject Sign = null!;

    public void InitZoneType(ZoneTypeNames.Key type) => ItemImage.ZoneType = type;

    public void Update()
    {
        var isShown = !CinematicService.IsCinematicPlaying() || CinematicService.IsInGameCinematic();
        if (Sign.ActiveSelf != isShown)
            Sign.ActiveSelf = isShown;
    }
}
