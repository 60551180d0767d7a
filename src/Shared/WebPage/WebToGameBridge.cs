using Pallmere.Shared.Lifecycle;

namespace Pallmere.Shared.WebPage;

/// <summary>
/// Methods that a web page that hosts the game calls by name. Outside a browser, the component removes itself after one frame.
/// </summary>
public sealed class WebToGameBridge : Component
{
    private const string ObjectName = "WebBridge";

    private static WebToGameBridge? _instance;

    public required IMessageHubService MessageHub { get; init; }

    public void OnTabVisibilityChanged(int isVisibleInt)
    {
        var isVisible = isVisibleInt == 1;
        if (isVisible)
            MessageHub.Publish(new ApplicationTabFocusGainedEvent());
        else
            MessageHub.Publish(new ApplicationTabFocusLostEvent());
        MessageHub.Publish(new ApplicationTabFocusChangedEvent(isVisible));
    }

    protected override void OnCreated()
    {
        Destroy();
        if (SceneObject.Name != ObjectName)
            throw new InvalidOperationException($"The page looks for \"{ObjectName}\", not for \"{SceneObject.Name}\".");
        if (_instance.IsAlive())
            throw new InvalidOperationException("There is a bridge to the page already.");
        SceneObject.MoveTo(LoadedScenes.Persistent);
        _instance = this;
    }
}
