/*
 * Lets a tester pick a quest as the parameter of a cheat. Changing the toggle requests the list
 * again, while typing in the filter only narrows the quests already received.
 */
namespace Pallmere.Game.Player;

public sealed class QuestWidget : AbstractCheatParameterWidget
{
    [UiRef] public Toggle CurrentStageOnlyToggle = null!;
    [UiRef] public InputField FilterInputField = null!;
    [UiRef] public Dropdown QuestDropdown = null!;

    public sealed record QuestCheatSelector(QuestText QuestText);

    private FilteredList<QuestCheatSelector> Quests => field ??= new(QuestDropdown);

    public override object? GetCheatParameterValue() => Quests.Selected;

    protected override void OnCreated()
    {
        // The toggle starts on, so requests are limited to the current stage until the tester
        // turns it off.
        CurrentStageOnlyToggle.SetSilently(true);
        CurrentStageOnlyToggle.Changed.Add(_ => Fetch());
        FilterInputField.Changed.Add(Quests.Filter);
    }

    protected override void Fetch() => GetData<List<QuestCheatSelector>>(
        quests => Quests.Show(quests, quest => $"{quest.QuestText.StringValue} ({GameIdMeta.GetNameOnly(quest.QuestText.EntityId)})"),
        CurrentStageOnlyToggle.IsOn);
}
