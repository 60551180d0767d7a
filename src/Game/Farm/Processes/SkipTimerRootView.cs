/*
 * Connects the UI framework to the one SkipTimerView that serves several kinds of object.
 * SetInitialData picks the update method by the type of the data, and the other overrides forward
 * loading, opening and closing, with CloseView handed over so that the panel can close itself.
 */
namespace Pallmere.Game.Farm;

/// <summary>The screen that contains the panel of a busy object. It lies over the main HUD.</summary>
public sealed class SkipTimerRootView : GameUiView
{
    [UiRef] public SkipTimerView View = null!;

    public override void SetInitialData(IUiData? data)
    {
        switch (data)
        {
            case SkipTimerViewData generic: View.UpdateGeneric(generic); break;
            case SkipTimerAnimalViewData animal: View.UpdateForAnimal(animal); break;
            case TimerAutoProductionViewData automatic: View.UpdateForAutoProduction(automatic); break;
            case SkipTimerResourceFactory factory: View.UpdateForResourceFactory(factory); break;
            // Null ends up here too, because no type pattern matches it.
            default: throw new ArgumentException("Unhandled UiData for SkipTimerRootView");
        }
    }

    protected override void OnLoaded() => View.OnLoaded(CloseView);

    protected override void OnOpenedView() => View.OnOpened();

    protected override void OnClosingView() => View.OnClosing();

    protected override void OnClosed() => View.OnClosed();
}
