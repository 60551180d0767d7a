/*
 * Picks one of two nested charts by whether the one-time rewards of EntityId have been collected.
 * Only the branch for uncollected rewards is built with StateWithGoods, which gets its goods from
 * GetRewards; both branches pass on the success or failure of their nested chart.
 */
namespace Pallmere.Game.Goods;

/// <summary>Shows rewards over the object until the player collects them.</summary>
public sealed class OneTimeRewardChoiceStateChart : BaseOverlayStateChart
{
    public required BaseStateChart CollectedStateChart { get; init; }

    public required BaseStateChart NotCollectedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "CollectedChoice", () => InfoService.Stage.OneTimeRewards.AreRewardsCollected(EntityId),
        editor.State("WasCollectedState").NestWithResult(CollectedStateChart, success, fail),
        StateWithGoods(editor, "WasNotCollectedState", GetRewards).NestWithResult(NotCollectedStateChart, success, fail));

    private IEnumerable<Key> GetRewards() =>
        InfoService.Stage.OneTimeRewards.GetRewards(WorldObject.ZoneType).Select(static reward => reward.ZoneType);
}
