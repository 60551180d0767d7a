namespace Pallmere.Game.People;

/// <summary>Runs the child for the gender of the player's character, and chooses again whenever its look changes.</summary>
public sealed class PlayerGenderStateChart : BaseStateChart
{
    public required BaseStateChart Female { get; init; }

    public required BaseStateChart Male { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var gender = editor.Choice("GenderChoice");
        init.Transition().Target(gender);
        gender.Transition().Condition(() => InfoService.Player.Customization.IsFemale).Target(Branch("FemaleState", Female));
        gender.Transition().ElseCondition().Target(Branch("MaleState", Male));

        IStateChartStateEditor Branch(string name, BaseStateChart child)
        {
            var state = editor.State(name).NestWithResult(child, success, fail);
            state.Event<ZoneCharacterChangedCustomizationEvent>().Target(gender);
            state.Exit(DeactivateView);
            return state;
        }
    }

    private void DeactivateView()
    {
        if (WorldObject.IsAlive() && WorldObject.LoadedView.IsAlive())
            WorldObject.LoadedView.ActiveSelf = false;
    }
}
