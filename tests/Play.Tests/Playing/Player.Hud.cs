namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    public bool IsInMainHud => Services.MainHudService is { IsActive: true } hud && hud.IsMainHudStateActive();

    /// <summary>
    /// The names of the open templates, from the front to the back. Placeholders have the name of the screen that they replace.
    /// </summary>
    public IEnumerable<string> OpenViews =>
        Services.UiServiceWrapper.IsActive
            ? Services.UiServiceWrapper.GetOpenScreens().Select(static screen => $"{screen.UiDefinition}")
            : [];

    /// <summary>Waits until the main HUD is visible and its elements are in their places.</summary>
    public IEnumerator UntilMainHud()
    {
        yield return Until(() => IsInMainHud, what: "the main HUD");
        yield return Wait(0.6f);
    }

    public IEnumerator UntilOpen(string view) => Until(() => OpenViews.Contains(view), what: $"{view} to open");

    /// <summary>Requests a screen from the HUD's chart, in the same way as an object in the world.</summary>
    public IEnumerator Ask(string view, IUiData? data = null)
    {
        Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(view), data));
        yield return Wait(0.4f);
    }

    public IEnumerator Escape()
    {
        Robot.Hit(KeyCode.Escape);
        yield return Wait(0.4f);
    }

    /// <summary>
    /// Clicks the button of a HUD element. If the element is hidden behind the button for more elements, that is clicked first.
    /// </summary>
    public IEnumerator ClickHud(string element)
    {
        yield return UntilOpen(element);
        yield return Wait(0.5f);
        var button = Services.UiServiceWrapper.GetOpenScreens().First(screen => $"{screen.UiDefinition}" == element)
            .SceneObject.GetInChildren<Button>() ?? throw Failure($"{element} shows no button.");
        if (button.SceneObject.GetInParents<HudSlot>() is { Place: HudPlace.Extra } && !Services.HudDock.IsFoldOpen)
        {
            yield return ClickHud("HudExtraButton");
            yield return Wait(0.5f);
        }

        yield return Click(button);
    }
}
