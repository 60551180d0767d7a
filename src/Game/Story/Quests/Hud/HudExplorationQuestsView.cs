/*
 * Keeps one shortcut button for each shown quest of the current stage in a dictionary. Entering
 * the state and three quest events call HandleQuestShortcuts, which removes buttons of quests that
 * are gone, spawns missing ones and updates the rest. Buttons leave through Release, which returns
 * them to the pool.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows a shortcut for each active quest of a stage other than the farm.</summary>
public sealed class HudExplorationQuestsView : StateChartGameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [UiRef] public SceneObject Root = null!;
    [UiRef] public UiPooledItemsHandler NormalQuestShortcutButtonPool = null!;

    /// <summary>The duration of an arrow in seconds.</summary>
    public float ShowArrowDuration = 2;

    private readonly Dictionary<EntityId, QuestShortcutButton> _questButtons = [];

    public IReadOnlyDictionary<EntityId, QuestShortcutButton> Buttons => _questButtons;

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var unlocked = editor.State("Unlocked");
        editor.Initial().Transition().Target(unlocked);
        unlocked.Entry(() => Root.ActiveSelf = true);
        unlocked.Entry(HandleQuestShortcuts);
        unlocked.Exit(() => Root.ActiveSelf = false);
        unlocked.On<ZoneQuestStartedEvent>().Effect(HandleQuestShortcuts);
        unlocked.EventDelayed<ZoneQuestGoalsCompletedEvent>().Effect(HandleQuestShortcuts);
        unlocked.EventDelayed<ZoneQuestConditionCompletedEvent>().Effect(HandleQuestShortcuts);
    }

    private void HandleQuestShortcuts()
    {
        var quests = InfoService.Player.QuestsInfo.GetShownQuestsOn(InfoService.Player.Stage.CurrentStage);
        // ToList takes a copy first, because the loop removes entries from the dictionary that the
        // query reads.
        foreach (var (quest, button) in _questButtons.Where(entry => !quests.Contains(entry.Key)).ToList())
        {
            _questButtons.Remove(quest);
            // A button in its finish animation leaves the dictionary now but is not despawned
            // here. Setup gave it Release, through which it can still be returned later.
            if (!button.IsPlayingFinishAnimation())
                Release(button);
        }

        var guided = GuidanceService.CurrentGuidance.GuidedShortcut;
        foreach (var quest in quests)
        {
            if (!_questButtons.TryGetValue(quest, out var button))
            {
                button = _questButtons[quest] = NormalQuestShortcutButtonPool.Spawn<QuestShortcutButton>();
                button.Setup(quest, Release);
            }

            button.UpdateState();
            if (quest == guided)
                button.ShowGuidanceArrow(ShowArrowDuration);
        }

        // Guidance ends even when no shown quest matched it, so a later update does not show the
        // arrow again.
        if (guided.IsValid)
            GuidanceService.FinishActiveGuidance();
    }

    private void Release(QuestShortcutButton button)
    {
        _questButtons.Remove(button.ActiveQuest);
        NormalQuestShortcutButtonPool.Despawn(button);
    }
}
