namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    public bool IsInMainHud => Services.MainHudService is { IsActive: true } hud && hud.IsMainHudStateActive();

    /// <summary>By template, from front to back. Placeholders have the name of the screen that they stand for.</summary>
    public IEnumerable<string> OpenViews =>
        Services.UiServiceWrapper.IsActive
            ? Services.UiServiceWrapper.GetOpenScreens().Select(static screen => $"{screen.UiDefinition}")
            : [];

    /// <summary>The main HUD has come and its elements have found their places.</summary>
    public IEnumerator UntilMainHud()
    {
        yield return Until(() => IsInMainHud, what: "the main HUD");
        yield return Wait(0.6f);
    }

    public IEnumerator UntilOpen(string view) => Until(() => OpenViews.Contains(view), what: $"{view} to open");

    /// <summary>Asks the HUD's chart for a screen, as a thing in the world would.</summary>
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

    /// <summary>Clicks the button of a HUD element, and unfolds it first if it lies behind the extra button.</summary>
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
