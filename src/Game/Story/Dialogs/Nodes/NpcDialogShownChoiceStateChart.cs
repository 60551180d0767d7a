/*
 * Continues with Shown or Unknown, depending on whether the player has already seen a dialog, and
 * passes on the result of the chosen chart.
 */
namespace Pallmere.Game.Story;

public sealed class NpcDialogShownChoiceStateChart : BaseChoiceStateChart
{
    public required BaseStateChart Unknown { get; init; }

    public required BaseStateChart Shown { get; init; }

    /// <summary>The dialog. If it is none, it counts as already shown.</summary>
    public Key Dialog { get; init; }

    /// <summary>
    /// Key.None is tested first, so the player's record is only asked about a real dialog.
    /// </summary>
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "NpcDialogShownChoice", () => Dialog == Key.None || InfoService.Player.NpcDialog.WasShown(Dialog),
        editor.State("DialogShown").NestWithResult(Shown, success, fail),
        editor.State("DialogUnknown").NestWithResult(Unknown, success, fail));
}
