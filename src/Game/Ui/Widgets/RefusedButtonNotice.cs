namespace Pallmere.Game.Ui;

/// <summary>Tells the player why a disabled button can't be used when it is clicked.</summary>
public sealed class RefusedButtonNotice : Component
{
    /// <summary>The height below which a text at the bottom would cover a button, as a part of the window's height.</summary>
    private const float HighestLowButton = 0.4f;

    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>The key of the text.</summary>
    public string Text = "";

    /// <summary>The place at which the text covers neither the button nor the goods beside it, of which the text may speak.</summary>
    private SpawnPositions FreePlace
    {
        get
        {
            var button = (Rectangle)Transform;
            var pixel = SceneObject.GetInParents<UiCanvas>()!.ToPixel(button.ToWorldPoint(new Vector3(button.Rect.Center, 0)));
            return pixel.Y > Window.Size.Y * HighestLowButton ? SpawnPositions.Bottom : SpawnPositions.Top;
        }
    }

    protected override void OnCreated() => Get<Button>()!.Refused.Add(() => MessageHub.Publish(
        new ShowNotificationTextEvent(Loca.GetText(Text), FreePlace, DiscardDuplicates: true, FloatingTime: 2)));
}
