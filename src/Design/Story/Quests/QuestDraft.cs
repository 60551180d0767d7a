using static Modules.ZoneSimulation.Config.Quests.QuestLifecycleEvent;

namespace Pallmere.Design;

/// <summary>A milestone that has just been declared.</summary>
public sealed class QuestDraft<T>(T quest) where T : BaseQuestData
{
    public static implicit operator EntityId(QuestDraft<T> draft) => draft.Id;

    public EntityId Id => quest.Id;

    public QuestDraft<T> After(params EntityId[] quests) => WaitFor(quests, goalsOnly: false);

    /// <summary>Starts the quest when the goals of the others are complete, even if their rewards haven't been claimed.</summary>
    public QuestDraft<T> AfterGoalsOf(params EntityId[] quests) => WaitFor(quests, goalsOnly: true);

    public QuestDraft<T> Edit(Action<T> edit)
    {
        Draft.Current.Later(Phase.Records, () => edit(quest));
        return this;
    }

    private QuestDraft<T> WaitFor(EntityId[] quests, bool goalsOnly) => Edit(x => x.QuestsToBeCompleted.AddRange(quests.Select(id =>
        new ZoneQuestCompletedTriggerConfigWrapper(new() { QuestToBeCompleted = id, GoalsCompleteMode = goalsOnly }, Draft.Registry))));
}

/// <summary>A quest of the story that has just been declared. Its methods define when it starts, who gives it and what it does.</summary>
/// <param name="path">The names of its stage and of the quest, for example "Home/Loaf".</param>
public sealed class QuestDraft(StoryQuestData quest, string path)
{
    private readonly QuestDraft<StoryQuestData> _basics = new(quest);

    public static implicit operator EntityId(QuestDraft draft) => draft.Id;

    public EntityId Id => quest.Id;

    private static IIdToDataService Registry => Draft.Registry;

    public QuestDraft After(params EntityId[] quests)
    {
        _basics.After(quests);
        return this;
    }

    /// <inheritdoc cref="QuestDraft{T}.AfterGoalsOf"/>
    public QuestDraft AfterGoalsOf(EntityId quest)
    {
        _basics.AfterGoalsOf(quest);
        return this;
    }

    public QuestDraft AtLevel(int level) => Edit(x => x.LevelReachedTrigger = LevelUpTo(Economy.LastLevel, level));

    public QuestDraft OnEntering(EntityId stage) => Edit(x => x.StageEnteredTrigger = Registry.GetStageMetaData(stage));

    /// <summary>Hides the quest, which then completes by itself.</summary>
    public QuestDraft Hidden() => Edit(x => x.IsHidden = true);

    /// <summary>Requires only one of the first two goals.</summary>
    public QuestDraft EitherGoal() => Edit(x => x.Conditions.OrConditionConfig = x.Conditions.Conditions is [var first, var second, ..]
        ? new() { Condition1 = first.QuestConditionId, Condition2 = second.QuestConditionId }
        : throw new DesignException($"{x.Name} needs two goals."));

    public QuestDraft By(Key character) => Edit(x => x.NPC = AssetOf(character));

    /// <summary>
    /// Sets the speakers of the messages at the beginning and the end of the quest. The texts are "Dialogs.Stage.Quest.start1", ".end1" and
    /// so on.
    /// </summary>
    public QuestDraft Talk(Key[] start, Key[] end) => Dialogs(DialogOf("start", start), DialogOf("end", end));

    public QuestDraft Dialogs(Key start = None, Key end = None) =>
        Edit(x => x.Dialog.SetValue(new() { StartDialogKey = start, CompleteDialogKey = end }, Registry));

    public QuestDraft Cinematics(Key start = None, Key goalsMet = None, Key end = None) => Edit(x => x.Cinematic.SetValue(
        new() { StartQuestCinematic = start, TasksCompletedCinematic = goalsMet, CompleteQuestCinematic = end }, Registry));

    public QuestDraft Gives(params ZoneIntData[] rewards) =>
        Edit(x => x.Rewards.AddRange(rewards.Select(reward => new ZoneIntDataWrapper(reward, Registry))));

    /// <summary>Adds the usual coins and experience for a quest of that level.</summary>
    public QuestDraft Pays(int level) => Gives(Economy.QuestReward(level));

    /// <summary>Unlocks types. This only works for types without a level.</summary>
    public QuestDraft Unlocks(params Key[] types) =>
        Edit(x => x.Unlocks.AddRange(types.Select(type => new QuestUnlockIdWrapper { UnlockType = AssetOf(type) })));

    /// <summary>Unlocks a stage or an object.</summary>
    public QuestDraft Unlocks(EntityId entity) => Edit(x => x.Unlocks.Add(new() { UnlockId = entity }));

    /// <summary>Unlocks an area. Its objects can't be cleared before.</summary>
    public QuestDraft Unlocks(UnveilGroupId area) => Edit(x => x.Unlocks.Add(new() { UnlockUnveilGroupId = area }));

    public QuestDraft Unveils(UnveilGroupId area, QuestLifecycleEvent when = QuestComplete) =>
        Edit(x => x.Unveils.Add(new() { UnveilGroupId = area, Trigger = when }));

    public QuestDraft Unveils(EntityId hidden, QuestLifecycleEvent when = QuestComplete) =>
        Edit(x => x.Unveils.Add(new() { EntityId = hidden, Trigger = when }));

    public QuestDraft Removes(EntityId placed, QuestLifecycleEvent when = QuestComplete) =>
        Edit(x => x.Removes.Add(new() { EntityId = placed, Trigger = when }));

    public QuestDraft Upgrades(EntityId placed, QuestLifecycleEvent when = QuestComplete) =>
        Edit(x => x.EntityUpgrades.Add(new() { UpgradeEntity = placed, Trigger = when }));

    /// <summary>Sends a character to a marker, or parks it if there is none.</summary>
    public QuestDraft Moves(EntityId character, EntityId to = default, QuestLifecycleEvent when = QuestStart) => Edit(x =>
        x.NpcLocationChanges.Add(
            new() { NpcEntityId = character, ZoneMarkerId = to, Park = to.IsInvalid, RotationStep = ToViewer, Trigger = when }));

    public QuestDraft GuidesTo(EntityId placed) => Edit(x => x.AutoGuidanceEntities.Add(new() { EntityId = placed }));

    /// <summary>Changes anything else, such as the skin, the flag, the delay, the weather or the rift mission.</summary>
    public QuestDraft Edit(Action<StoryQuestData> edit)
    {
        _basics.Edit(edit);
        return this;
    }

    private Key DialogOf(string part, Key[] speakers) =>
        speakers is [] ? None : Dialog($"Dialogs.{path.Replace('/', '.')}.{part}", speakers);
}
