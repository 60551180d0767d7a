namespace Pallmere.Design;

/// <summary>A chain of items on the merge board. Two equal items become one of the next tier. Chain 0 is the producer itself.</summary>
public sealed record Chain(int Producer, int Number, int Tiers)
{
    /// <summary>Returns the item of a tier. The first tier is 1.</summary>
    public MergeItem this[int tier] => new($"MergeItem_P{Producer:00}_C{Number:00}_{tier:00}", tier);

    public IEnumerable<MergeItem> Items => Enumerable.Range(1, Tiers).Select(tier => this[tier]);
}

public readonly record struct MergeItem(string Name, int Tier)
{
    public Key Key { get; } = NewKey(Name);

    public static implicit operator Key(MergeItem item) => item.Key;

    /// <summary>The number of items of the first tier that are needed for this one.</summary>
    public int Effort => 1 << (Tier - 1);
}

public static partial class Words
{
    public static void Declare(Chain chain)
    {
        for (var tier = 1; tier <= chain.Tiers; tier++)
        {
            var item = Declare(chain[tier], ZoneArchetype.MergeTwoBoardItem, Group.MergeTwoBoardItem)
                .With(new ZoneMergeTwoBoardItemConfig());
            if (tier < chain.Tiers)
                item.With(new ZoneMergeTwoCombinationConfig { CombineItem = chain[tier], Result = chain[tier + 1] });
        }
    }

    /// <summary>Defines a producer that costs energy and rests after some items.</summary>
    public static void Produces(Key producer, params (Key Item, ulong Weight)[] draws) =>
        Add(Producer(producer, draws) with { ProductionBatchAmount = 30, ProductionBatchCooldown = 30 });

    public static ZoneMergeTwoProducerConfig Producer(Key producer, params (Key Item, ulong Weight)[] draws) => new()
    {
        ZoneType = producer,
        Production = new()
        {
            Entries = [.. draws.Select(
                draw => new ZoneMergeTwoProducerQueueEntry { ZoneType = draw.Item, ProbabilityWeight = draw.Weight })],
        },
    };

    /// <summary>Creates a task. Its reward depends on the effort, and the extra rewards are added.</summary>
    public static ZoneMergeTwoTaskItem TaskOf(MergeItem[] items, params ZoneIntData[] extra) => new()
    {
        Requirements = [.. items.Select(item => 1 * item.Key)],
        Rewards = [.. extra, .. Economy.TaskReward(items.Sum(item => item.Effort))],
    };

    /// <summary>Declares tasks that appear when those of the other collection are completed.</summary>
    public static KeyDraft Tasks(Key collection, Key after, params ZoneMergeTwoTaskItem[] tasks) =>
        Tasks(collection, new ZoneMergeTwoTaskCollectionConfig { PreviousCollections = [after], FixedTasks = [.. tasks] });

    /// <summary>Declares tasks that appear when the quest is completed.</summary>
    public static KeyDraft Tasks(Key collection, EntityId after, params ZoneMergeTwoTaskItem[] tasks) =>
        Tasks(collection,
            new ZoneMergeTwoTaskCollectionConfig { PreviousCollections = [], UnlockedByQuest = after, FixedTasks = [.. tasks] });

    /// <summary>Declares tasks that appear when the player gets the item, and again when they are completed.</summary>
    public static KeyDraft Tasks(Key collection, MergeItem whenOwned, params ZoneMergeTwoTaskItem[] tasks) =>
        Tasks(collection,
            new ZoneMergeTwoTaskCollectionConfig
            {
                PreviousCollections = [],
                AutoOrderTriggerAmount = 1 * whenOwned.Key,
                FixedTasks = [.. tasks],
            });

    private static KeyDraft Tasks(Key collection, ZoneMergeTwoTaskCollectionConfig tasks) =>
        Declare(collection, ZoneArchetype.MergeTwoBoardTaskCollection).With(tasks with { CharacterLevel = 1, RandomTasks = [] });
}

public sealed partial class KeyDraft
{
    /// <summary>Lets the tasks also appear when the quest is completed. It is used for tasks that follow another collection.</summary>
    public KeyDraft AtTheLatestAfter(EntityId quest) => Change((ZoneMergeTwoTaskCollectionConfig x) => x with { UnlockedByQuest = quest });

    /// <summary>Sets the level from which on the tasks appear. It is used for tasks that follow another collection.</summary>
    public KeyDraft FromLevel(int level) => Change((ZoneMergeTwoTaskCollectionConfig x) => x with { CharacterLevel = level });
}
