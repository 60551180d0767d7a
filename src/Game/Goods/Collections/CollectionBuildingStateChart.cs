namespace Pallmere.Game.Goods;

using static GameWorldOverlayService;

/// <summary>Shows a bubble while any of the player's collections is complete.</summary>
public sealed class CollectionBuildingStateChart : BaseOverlayStateChart
{
    public required BaseStateChart AtLeastOneCollectionComplete { get; init; }

    public required BaseStateChart NoCollectionComplete { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var complete = StateWithOverlay(editor, "AtLeastOneCollectionComplete", GameWorldOverlayType.CollectionComplete)
            .NestWithResult(AtLeastOneCollectionComplete, success, fail);
        var none = editor.State("NoCollectionIsComplete").NestWithResult(NoCollectionComplete, success, fail);
        var choice = Choose(
            init, "StateChoice", () => InfoService.Player.Collections.GetCompletedCollections(Now).Count > 0, complete, none);
        complete.Event<ZoneCollectionConsumedEvent>().Target(choice);
        // The message is published before the last find is stored, so the transition waits a moment.
        none.EventDelayed<ZoneCollectionCompleteEvent>().Target(choice);
    }
}
