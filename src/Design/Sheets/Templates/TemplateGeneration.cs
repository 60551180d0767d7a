/*
 * Turns event templates into quests, milestones, keys and stages. Run takes them in dependency
 * order: Generate declares the content of one and returns its id, and the asset found under that
 * id is recorded in the container, where KeyOf can find it for later templates. The Write
 * overloads for quests and milestones also fill two dictionaries. Chain reads these when the stage
 * itself is reached, so a stage must come after its quests and milestones.
 */
using static Pallmere.Pipeline.TemplateToolQuestGoalType;
using AnyKey = Pallmere.Pipeline.TemplateToolZoneKeyParameter<Pallmere.Pipeline.ZoneKeyData, Pallmere.Pipeline.TemplateToolType>;

namespace Pallmere.Design;

/// <summary>
/// Converts each template in a valid container to ordinary words. Quests and milestones have the names of their templates.
/// </summary>
internal sealed class TemplateGeneration(TemplateToolMseDataContainer container)
{
    /// <summary>
    /// Filled by Write and read by Chain, which throws for a quest that hasn't been generated yet.
    /// </summary>
    private readonly Dictionary<TemplateToolQuest, QuestDraft> _quests = [];
    private readonly Dictionary<TemplateToolEventMilestone, QuestDraft<EventMilestoneData>> _milestones = [];

    public void Run()
    {
        // The dictionary has the order of the sheet, but a template can only be created after the templates to which it refers.
        var templates = new List<TemplateToolType>();
        TemplateToolEventDataExtensions.SearchFieldsForTemplateToolTypeDependenciesFirst(container.Stages, templates);
        foreach (var template in templates)
        {
            container.TryGetTemplateData(template, out var data);
            Draft.Registry.TryGetData(Generate(template, data!), out var asset);
            // This must happen before the next template is generated, because its goals, rewards
            // or materials may refer to this one.
            container.SetGeneratedData(template, asset!);
        }
    }

    private static (int X, int Y) SizeOf(IPlacedTemplateData data) => (data.Footprint.GridSizeX, data.Footprint.GridSizeY);

    /// <returns>The id of the content that was declared.</returns>
    private int Generate(TemplateToolType template, ITemplateToolData data) => (template, data) switch
    {
        (TemplateToolQuest quest, TemplateToolQuest.TemplateData texts) => Write(quest, texts).Key,
        (TemplateToolEventMilestone milestone, _) => Write(milestone).Key,
        (TemplateToolMseStage stage, _) => Chain(stage).Key,
        (_, IKeyTemplateData named) => (int)Write(template, NewKey(named.ZoneKeyName!), named).Key,
        _ => throw Unknown(template),
    };

    private static DesignException Unknown(TemplateToolType template) =>
        new($"{template.Name}: nothing is generated from a {template.GetType().Name}. Write it with the ordinary words.");

    /// <summary>
    /// Both the template and its data must match. A collectable or mini project whose data has no
    /// footprint therefore ends at Unknown, like a type that isn't listed.
    /// </summary>
    private KeyDraft Write(TemplateToolType template, Key key, IKeyTemplateData data) => (template, data) switch
    {
        (TemplateToolResource { HardCurrencyConversion: var rates } resource, _) => Resource(key).StoredIn(Special).Unsellable()
            .With(new ZoneEnergyCostConfig { Cost = resource.EnergyCost })
            .With(new ZoneHardCurrencyConversionConfig
            {
                ResourceConversionRate = rates.ResourceConversionRate,
                ResourceQuestsConversionRate = rates.ResourceQuestsConversionRate,
                BatchSize = rates.BatchSize,
            }),
        (TemplateToolCollectable { Loot: var loot }, IPlacedTemplateData placed) =>
            Obstacle(key, SizeOf(placed), loot.OverrideEnergyValue, AmountsOf(loot.Loot))
                .Change((ZoneCollectableLootConfig x) => x with { LootTableId = loot.LootTableId! }),
        (TemplateToolMiniProject project, IPlacedTemplateData placed) =>
            Thing(key, project.TargetArchetype, SizeOf(placed)).With(new ZoneConstructionStepsConfig
            {
                Steps = project.ConstructionSteps!.ConvertAll(step =>
                    new ZoneConstructionStepConfig
                    {
                        Reward = AmountOf(step.Reward),
                        RequiredMaterials = [.. AmountsOf(step.RequiredMaterials)],
                    }),
            }),
        _ => throw Unknown(template),
    };

    private EntityId Write(TemplateToolQuest quest, TemplateToolQuest.TemplateData data)
    {
        // A template doesn't know its stage, so the stage is found by searching the areas for the
        // quest. First throws if no stage lists it.
        var stage = StageOf(container.Stages.First(stage => stage.Areas?.Exists(area => area.Quests?.Contains(quest) ?? false) ?? false));
        var draft = _quests[quest] = stage.Quest(quest.Name, GoalsOf(quest.Goal)).Gives(AmountsOf(quest.Rewards))
            .Edit(x => x.Skin = ZoneQuestSkin.MultiStageEvent);
        // Only a visible quest needs an Npc in its data.
        return data.Hidden ? draft.Hidden() : draft.By(data.Npc!.ZoneKey);
    }

    private EntityId Write(TemplateToolEventMilestone milestone)
    {
        // GoalsOf returns one goal or, for the type None, an empty array, which is refused here.
        if (GoalsOf(milestone.Goal) is not [var goal])
            throw new DesignException($"{milestone.Name}: a milestone needs a goal.");

        var stage = StageOf(container.Stages.First(
            stage => stage.EventMilestoneTiers?.Exists(tier => tier.EventMilestones!.Contains(milestone)) ?? false));
        return _milestones[milestone] = stage.EventMilestone(milestone.Name, AmountOf(milestone.Reward), goal);
    }

    /// <summary>
    /// Connects the quests. Those of the first area start when the player arrives, and each further area and group of milestones follows
    /// the one before.
    /// </summary>
    private EntityId Chain(TemplateToolMseStage stage)
    {
        var id = StageOf(stage).Meta.StageId;
        EntityId[] earlier = [];
        // Areas without quests are skipped and don't break the chain. If the first area has two
        // quests, the second none and the third one, the quest of the third waits for both quests
        // of the first.
        foreach (var area in stage.Areas?.FindAll(area => area.Quests is [_, ..]) ?? [])
        {
            var quests = area.Quests!.ConvertAll(quest => _quests[quest!]);
            // The lambda reads the variable earlier, so it may only be replaced after this loop.
            // Otherwise the quests of an area would wait for themselves.
            quests.ForEach(quest => _ = earlier is [] ? quest.OnEntering(id) : quest.After(earlier));
            earlier = [.. quests.Select(quest => quest.Id)];
        }

        // Milestones form a chain of their own, so the quests of the last area must not carry over
        // to the first tier.
        earlier = [];
        foreach (var tier in stage.EventMilestoneTiers ?? [])
        {
            var milestones = tier.EventMilestones!.ConvertAll(milestone => _milestones[milestone!]);
            // For the first tier the array is empty, so its milestones have no predecessors.
            milestones.ForEach(milestone => milestone.AfterGoalsOf(earlier));
            earlier = [.. milestones.Select(milestone => milestone.Id)];
        }

        return id;
    }

    private StageDraft StageOf(TemplateToolMseStage stage)
    {
        container.TryGetTemplateData(stage, out TemplateToolMseStage.TemplateData data);
        return StageNamed(data.Name!);
    }

    private Goal[] GoalsOf(TemplateToolQuestGoalData data)
    {
        var amount = data.Goal.Amount;
        var type = KeyOf(data.Goal.ZoneType);
        // A type without its own case becomes a Do goal, with a key named after the enumeration
        // member. Solve takes no amount, so the template's amount has no effect there.
        return data.GoalType switch
        {
            TemplateToolQuestGoalType.None => [],
            TemplateToolQuestGoalType.QuestActionClearItem => [Clear(amount, type)],
            ResourceCollected => [Collect(amount, type)],
            PlayerHas => [Have(amount, type)],
            HasEncounteredAnimal => [Encounter(amount, type)],
            HasUnveiled => [Discover(amount, type)],
            HasSolvedWorldPuzzle => [Solve(type)],
            HasBuilding => [Build(amount, type)],
            var action => [Do(amount, NewKey(action.ToString()), type)],
        };
    }

    /// <summary>
    /// Returns Key.None if the container finds neither an existing key nor a generated one, and
    /// doesn't report it.
    /// </summary>
    private Key KeyOf(AnyKey parameter) =>
        container.TryGetExistingOrGeneratedForTemplate(parameter, out var asset) ? asset.ZoneKey : Key.None;

    private ZoneIntData AmountOf(TemplateToolZoneInt amount) => amount.Value * KeyOf(amount.ZoneType);

    /// <summary>
    /// A missing list counts as an empty one, so templates may leave out rewards, loot or
    /// materials.
    /// </summary>
    private ZoneIntData[] AmountsOf(List<TemplateToolZoneInt>? amounts) => [.. amounts?.ConvertAll(AmountOf) ?? []];
}
