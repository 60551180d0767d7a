namespace Pallmere.Game.Ui;

/// <summary>Tells the player why a disabled button can't be used when it is clicked.</summary>
public sealed class RefusedButtonNotice : Component
{
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>The key of the text.</summary>
    public string Text = "";

    protected override void OnCreated() => Get<Button>()!.Refused.Add(() => MessageHub.Publish(
        new ShowNotificationTextEvent(Loca.GetText(Text), SpawnPositions.Center, DiscardDuplicates: true, FloatingTime: 2)));
}
