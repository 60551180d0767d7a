namespace Pallmere.Game.Farm;

/// <summary>Runs its child if the boat is here, and only succeeds if the child does.</summary>
public sealed class BoatCooldownChoiceStateChart : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart IsCooldownActive { get; init; }

    public required BaseStateChart IsCooldownOver { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "LockedChoice", () => InfoService.Stage.Boat.GetBoatState(TimeService.GetDateTimeNow()) != BoatState.SentAway,
        editor.State("CooldownNonActiveState").NestWithResult(IsCooldownOver, success, fail),
        editor.State("CooldownActiveState").NestWithResult(IsCooldownActive, fail, fail));
}
