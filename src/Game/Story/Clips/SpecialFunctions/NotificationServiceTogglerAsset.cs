namespace Pallmere.Game.Story;

[Spare]
public sealed class NotificationServiceTogglerAsset : TutorialPlayableAsset<NotificationServiceTogglerBehaviour>
{
    public bool ShowNotifications { get; init; }
}

public sealed class NotificationServiceTogglerBehaviour : TutorialPlayableBehaviour<NotificationServiceTogglerAsset>
{
    protected override void OnEnter()
    {
        if (Clip.ShowNotifications == Locator.NotificationService.IsActive)
            return;
        if (Clip.ShowNotifications)
            Locator.NotificationService.Start();
        else
            Locator.NotificationService.Stop();
    }
}
