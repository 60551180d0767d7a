using Modules.ZoneSimulation.Actions;
using Modules.ZoneSimulation.Actions.Quests;
using Modules.ZoneSimulation.Data;
using Modules.ZoneSimulation.Events;
using Modules.ZoneSimulation.Logic;
using Pallmere.Engine.Sound;
using Pallmere.Shared.Audio;
using MessageHub = Modules.Services.MessageHub.MessageHub;

namespace Pallmere.Shared.Tests.Audio;

public sealed class AudioEventConfigTests : AudioStage
{
    private const Key Field = (Key)2001;
    private const Key Trough = (Key)2002;
    private const Key Mill = (Key)2003;

    private static readonly List<string> Heard = [];

    private static readonly ZoneIntData[] Loot = [new(Key.Wheat, 1), new(Key.Energy, 1), new(Key.Bricks, 1)];

    public static TheoryData<string, Action<MessageHub>> Facts => new()
    {
        { "OrderComplete!", hub => hub.Publish(new ZoneOrderCompleteEvent()) },
        { "OrderComplete", hub => hub.Publish(new ZoneBoatRequestCompleteEvent()) },
        { "BuildingPlaced", hub => hub.Publish(new ZoneConstructionStartedEvent()) },
        { "BuildingStepComplete", hub => hub.Publish(new ZoneBuildingStepIncreasedEvent(default, default, 2, 3)) },
        { "BuildingFinished", hub => hub.Publish(new ZoneBuildingStepIncreasedEvent(default, default, 3, 3)) },
        { "QuestComplete", hub => hub.Publish(new ZoneCompleteQuestAction { Quest = default }) },
        { "CropCollected EnergyCollected LootCollected", hub => hub.Publish(new ZoneLootCollectedEvent(default, Loot, false, default)) },
        { "NotificationReceived", hub => hub.Publish(new NotificationSliderIsShownEvent()) },
        { "SpeechBubbleClicked", hub => hub.Publish(new DialogBubbleIsClosingEvent()) },
        { "", hub => hub.Publish(new ZoneProductionStartedEvent(1, default!, Field)) },
        { "AnimalFeeding", hub => hub.Publish(new ZoneProductionStartedEvent(1, default!, Trough)) },
        { "ProductionStarted", hub => hub.Publish(new ZoneProductionStartedEvent(1, default!, Mill)) },
        { "ItemProduce!", hub => hub.Publish(Produced(RarityLevel.Normal)) },
        { "ItemProduce! ItemProduceEpic!", hub => hub.Publish(Produced(RarityLevel.Epic)) },
        { "ItemSwap", hub => hub.Publish(new MergeTwoBoardItemPositionChanged { WasPositionSwap = true }) },
        { "ItemDropInCell", hub => hub.Publish(new MergeTwoBoardItemPositionChanged()) },
        { "", hub => hub.Publish(Removed(MergeTwoBoardItemRemoved.RemoveContext.Merge)) },
        { "ItemBubblePopTimerEnd!", hub => hub.Publish(Removed(MergeTwoBoardItemRemoved.RemoveContext.MergeItemBubbleAutoPop)) },
        { "OrderReceived!", hub => hub.Publish(new MergeTwoOrderViewRefreshedDelayed()) },
    };

    private protected override AudioEventConfig Config { get; } = CreateConfig();

    /// <summary>An exclamation mark means that other sounds don't interrupt this one.</summary>
    [Theory]
    [MemberData(nameof(Facts))]
    public void Facts_make_their_sounds(string sounds, Action<MessageHub> publish)
    {
        ZoneKeyLookUp.GroupCache = new ZoneKeyToGroupMap(
            new Dictionary<Key, List<ZoneTypeNames.Group>> { [Key.Wheat] = [ZoneTypeNames.Group.Crops] }, []);
        ZoneKeyLookUp.ArchetypeCache = new GenericLookUpCache<Key, ZoneArchetype>(
            new Dictionary<ZoneArchetype, Key[]> { [ZoneArchetype.FarmPlotType] = [Field], [ZoneArchetype.FeedingSlot] = [Trough] });
        Heard.Clear();
        publish(Hub);
        Assert.Equal(sounds, string.Join(' ', Heard));
    }

    [Theory]
    [InlineData(0, false, "")]
    [InlineData(3, false, "Merge3!")]
    [InlineData(4, false, "")]
    [InlineData(1, true, "Merge1! Merge2!")]
    [InlineData(2, true, "Merge1! Merge2! Merge3!")]
    [InlineData(3, true, "Merge2! Merge3!")]
    public void Merges_climb_a_scale_and_end_in_a_chord(int depth, bool isLast, string sounds)
    {
        Time.FixedDelta = 0.1f;
        Heard.Clear();
        Hub.Publish(new MergeTwoBoardItemMerged(default, default, false, default, default, default, depth, isLast));
        Assert.InRange(Heard.Count, 0, 1);
        PassFrames(8);
        Assert.Equal(sounds, string.Join(' ', Heard));
        Time.FixedDelta = null;
    }

    [Fact]
    public void Nothing_is_heard_once_the_service_has_stopped()
    {
        Audio.Stop();
        Heard.Clear();
        Hub.Publish(new ZoneConstructionStartedEvent());
        Assert.Empty(Heard);
        Start(Audio);
    }

    private static AudioEventConfig CreateConfig()
    {
        var config = new AudioEventConfig { MergeSounds = [new Witness("Merge1"), new Witness("Merge2"), new Witness("Merge3")] };
        foreach (var sound in typeof(AudioEventConfig).GetProperties().Where(static slot => slot.PropertyType == typeof(AudioContainer)))
            sound.SetValue(config, new Witness(sound.Name));
        return config;
    }

    private static MergeTwoBoardItemProduced Produced(RarityLevel rarity) => new(default, default, default, 1, rarity, default, default);

    private static MergeTwoBoardItemRemoved Removed(MergeTwoBoardItemRemoved.RemoveContext context) =>
        new(default, default, default, default, context);

    private sealed class Witness(string sound) : AudioContainer
    {
        public override void Play(AudioSource? audioSource, float delay, bool loop) => Heard.Add(sound);

        public override void PlayOneShot(AudioSource? audioSource, float delay, bool loop) => Heard.Add(sound + "!");

        public override AudioElement GetRandomClip() => throw new NotSupportedException();
    }
}
