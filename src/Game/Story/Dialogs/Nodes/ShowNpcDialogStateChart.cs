/*
 * Opens a dialog screen with the texts of one character and succeeds when it is over; no path
 * leads to fail. ShowDialog runs on entry to the only state, and leaving that state marks the
 * first text as shown.
 */
namespace Pallmere.Game.Story;

using Modules.Translation;

public readonly record struct NpcIntroductionEvent(Key Npc, Key Dialog) : IMessage;

/// <summary>Lets a character speak. The first text counts as shown, however the dialog ends.</summary>
public sealed class ShowNpcDialogStateChart : BaseChoiceStateChart
{
    [Install] public IInteractionQueueService InteractionQueueService = null!;

    public required Key Npc { get; init; }

    public required Key[] Dialogs { get; init; }

    public required UiViewType DialogScreen { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var show = editor.State("ShowDialog");
        // Without texts the state is skipped, which keeps Dialogs[0] valid in its entry and exit
        // actions.
        Choose(init, "Has Dialog Choice", () => Dialogs.Length > 0, show, success);
        show.Entry(ShowDialog);
        show.Event<DialogCompletedEvent>().Target(success);
        // A second way out, for a return to the HUD without a DialogCompletedEvent.
        show.Event<MainHudStateEnteredEvent>().Target(success);
        show.Exit(() => MessageHub.Publish(new ZoneMarkNpcDialogAsShownAction { DialogKey = Dialogs[0] }));
    }

    private void ShowDialog()
    {
        InteractionQueueService.CancelCurrentActionAndClearInteractionQueue();
        MessageHub.Publish(new NpcIntroductionEvent(Npc, Dialogs[0]));
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(DialogScreen, new NpcDialogViewData
        {
            Dialog = [.. Dialogs.Select(ToPart)],
            IntroductionDialog = true,
            Npc = Npc,
            EnableClickOnBackground = true,
        }));
    }

    /// <summary>
    /// The localisation key comes from the name of the enum value: Hello would give
    /// "NpcDialogs.Hello". Renaming a value therefore changes the text that is looked up.
    /// </summary>
    private static DialogPart ToPart(Key line) =>
        new() { TranslatedText = new TranslatedText($"NpcDialogs.{GameEnum.GetName(line)}", "") };
}
