/*
 * Turns game messages into sounds: after Init, a published message reaches a handler that picks a
 * container and hands it to the audio service. Messages with one fixed sound go through On, while
 * those whose content decides the sound have their own handler. The audio service calls Init once
 * this asset has loaded and Dispose when it stops. Sounds left null need no check here, because
 * PlayAudio ignores null. The choice of channel matters: a new effect replaces the one before it,
 * while high-priority sounds overlap.
 */
using Modules.ZoneSimulation.Actions.DailyChallenge;
using Modules.ZoneSimulation.Actions.Friendship;
using Modules.ZoneSimulation.Actions.GoldenPassEvent;
using Modules.ZoneSimulation.Actions.Merchant;
using Modules.ZoneSimulation.Actions.Production;
using Modules.ZoneSimulation.Actions.Quests;
using Modules.ZoneSimulation.Actions.StageChallenge;
using Modules.ZoneSimulation.Actions.StageMilestones;

namespace Pallmere.Shared.Audio;

/// <summary>The sounds of the game's messages. A message without a sound is silent.</summary>
public sealed class AudioEventConfig : ConfiguredAsset, IDisposable
{
    /// <summary>
    /// These three services are null until Init has run, so nothing that plays a sound may be
    /// called before it.
    /// </summary>
    private IMessageHubService? _messageHub;
    private AudioService? _audioService;
    private ICoroutineService? _coroutineService;

    public AudioContainer? QuestComplete { get; init; }
    public AudioContainer? OrderComplete { get; init; }
    public AudioContainer? BuildingStepComplete { get; init; }
    public AudioContainer? BuildingFinished { get; init; }
    public AudioContainer? BuildingPlaced { get; init; }
    public AudioContainer? ProductionStarted { get; init; }
    public AudioContainer? AnimalRevived { get; init; }
    public AudioContainer? AnimalFeeding { get; init; }
    public AudioContainer? LootCollected { get; init; }
    public AudioContainer? EnergyCollected { get; init; }
    public AudioContainer? CropCollected { get; init; }
    public AudioContainer? NotificationReceived { get; init; }
    public AudioContainer? ItemSold { get; init; }
    public AudioContainer? SpeechBubbleClicked { get; init; }
    public AudioContainer? MissingResourcesPurchased { get; init; }
    public AudioContainer? TimerSkipped { get; init; }
    public AudioContainer? AnimalBoosted { get; init; }
    public AudioContainer? SlotPurchased { get; init; }
    public AudioContainer? ItemProduce { get; init; }
    public AudioContainer? ItemProduceRare { get; init; }
    public AudioContainer? ItemProduceEpic { get; init; }
    public AudioContainer? ItemProduceLegendary { get; init; }
    public AudioContainer? ItemSwap { get; init; }
    public AudioContainer? ItemDropInCell { get; init; }
    public AudioContainer? ItemBubblePopPaid { get; init; }
    public AudioContainer? ItemBubblePopTimerEnd { get; init; }
    public AudioContainer? OrderDelivered { get; init; }
    public AudioContainer? OrderReceived { get; init; }
    public AudioContainer? RewardClaimed { get; init; }
    public AudioContainer? FriendAssigned { get; init; }
    public AudioContainer? GoodsConverted { get; init; }

    /// <summary>A musical scale. The first merge of a chain plays its first note.</summary>
    public AudioContainer[] MergeSounds { get; init; } = [];

    /// <summary>Seconds between the notes that end a chain.</summary>
    public float FinalMergeChordSoundSeparation { get; init; } = 0.12f;

    /// <summary>
    /// Stores the services first, because On and the handlers read them from the fields. Nothing
    /// here drops earlier subscriptions, so call it once, and again only after Dispose.
    /// </summary>
    public void Init(IMessageHubService messageHub, AudioService audioService, ICoroutineService coroutineService)
    {
        _messageHub = messageHub;
        _audioService = audioService;
        _coroutineService = coroutineService;
        // Completed orders use the high-priority source, so that an effect that follows at once
        // doesn't cut their sound off.
        On<ZoneOrderCompleteEvent>(OrderComplete, AudioChannel.HighPriority);
        On<ZoneBoatRequestCompleteEvent>(OrderComplete);
        On<ZoneConstructionStartedEvent>(BuildingPlaced);
        // The step number decides between two sounds, so this message needs a handler instead of
        // On.
        messageHub.Subscribe<ZoneBuildingStepIncreasedEvent>(OnBuildingStageComplete, this);
        On<ZoneCompleteQuestAction>(QuestComplete);
        messageHub.Subscribe<ZoneLootCollectedEvent>(OnLootCollected, this);
        On<NotificationSliderIsShownEvent>(NotificationReceived);
        On<ZoneMarketSellItemsAction>(ItemSold);
        On<DialogBubbleIsClosingEvent>(SpeechBubbleClicked);
        On<ZoneSkipTimerAction>(TimerSkipped);
        messageHub.Subscribe<ZoneProductionStartedEvent>(OnProductionStarted, this);
        On<ZoneProductionUnlockSlotAction>(SlotPurchased);
        On<ZoneAnimalBoostedEvent>(AnimalBoosted);
        On<ZoneBuyItemAction>(MissingResourcesPurchased);
        On<ZoneAnimalReviveAction>(AnimalRevived);
        messageHub.Subscribe<MergeTwoBoardItemMerged>(OnItemMerged, this);
        messageHub.Subscribe<MergeTwoBoardItemProduced>(OnItemProduced, this);
        messageHub.Subscribe<MergeTwoBoardItemPositionChanged>(OnItemMoved, this);
        On<MergeTwoTaskDelivered>(OrderDelivered, AudioChannel.HighPriority);
        On<MergeTwoOrderViewRefreshedDelayed>(OrderReceived, AudioChannel.HighPriority);
        messageHub.Subscribe<MergeTwoBoardItemRemoved>(OnItemRemoved, this);
        On<MergeTwoBoardItemBubblePurchased>(ItemBubblePopPaid, AudioChannel.HighPriority);
        messageHub.Subscribe<MergeTwoBoardItemCollected>(OnItemCollected, this);

        On<ZoneMergeTwoMoveItemToInventoryAction>(ItemDropInCell);
        On<ZoneMergeTwoPurchaseInventorySlotAction>(SlotPurchased);
        On<ZoneUnlockMerchantBuildingSlotAction>(SlotPurchased);
        On<ZoneSkipMerchantTimerAction>(TimerSkipped);
        On<ZoneConversionBuildingSkipCooldownAction>(TimerSkipped);
        On<ZoneConversionBuildingConvertItemAction>(GoodsConverted);
        On<ZoneConvertLimitedProductionBuildingAction>(BuildingFinished);
        On<ZoneConvertUpgradeableLimitedProductionBuildingAction>(BuildingFinished);
        On<ZoneUpgradeLimitedProductionBuildingAction>(BuildingStepComplete);
        On<ZoneAssignNpcHomeAction>(FriendAssigned);
        On<ZoneNpcGachaAssignNpcBoostAction>(FriendAssigned);
        On<ZoneSelectAdventureNpcAction>(FriendAssigned);
        On<ZoneCollectMergeTwoCollectionRewardAction>(RewardClaimed);
        On<ZoneDailyChallengeClaimDailyRewardAction>(RewardClaimed);
        On<ZoneConsumeCollectionAction>(RewardClaimed);
        On<ZoneStageChallengeClaimChallengeRewardAction>(RewardClaimed);
        On<ZoneStageChallengeClaimFinalRewardAction>(RewardClaimed);
        On<ZoneStageMilestonesClaimFinalRewardAction>(RewardClaimed);
        On<ZoneClaimGoldenPassRewardAction>(RewardClaimed);
    }

    /// <summary>
    /// Works only because the subscriptions above name this object as their owner; one added
    /// without it would stay behind. Before Init there is no hub, and nothing happens.
    /// </summary>
    public void Dispose() => _messageHub?.UnsubscribeAll(this);

    public void PlayAudioByBoardItemRarity(RarityLevel rarity, float delay, AudioChannel channel)
    {
        // Rarities other than these three give null, which PlayAudio ignores, so such an item adds
        // no sound.
        var sound = rarity switch
        {
            RarityLevel.Legendary => ItemProduceLegendary,
            RarityLevel.Epic => ItemProduceEpic,
            RarityLevel.Rare => ItemProduceRare,
            _ => null,
        };
        _audioService!.PlayAudio(sound, delay, channel);
    }

    /// <summary>Plays the sound of this merge together with its neighbours on the scale.</summary>
    public IEnumerator PlayChord(int soundIndex, float delayPerSound)
    {
        // The wait in the loop spaces the notes, since containers ignore the delay they are given.
        // With soundIndex 4 and a delay of 0.12, notes 3, 4 and 5 are requested after about 0,
        // 0.12 and 0.24 seconds.
        for (var i = soundIndex - 1; i <= soundIndex + 1; i++)
        {
            // At either end of the scale one neighbour is missing. Its turn still takes a wait, so
            // with soundIndex 0 the first note comes one delay after the start.
            if (i >= 0 && i < MergeSounds.Length)
                _audioService!.PlayAudio(MergeSounds[i], delayPerSound * i, AudioChannel.HighPriority);
            yield return new WaitForSeconds(delayPerSound);
        }
    }

    /// <summary>
    /// Makes each note of the scale a little louder than the one before, because high notes seem softer. For tools that edit the scale.
    /// </summary>
    public void RebalanceMergeSoundVolume()
    {
        // Both ends of the range are equal, so the volume no longer varies at random. The first
        // note gets 0.12 and the eleventh 0.12 + 0.005 * 10 = 0.17. The containers' previous
        // ranges are overwritten.
        for (var i = 0; i < MergeSounds.Length; i++)
            MergeSounds[i].VolumeRange = new RangedFloat(0.12f + 0.005f * i, 0.12f + 0.005f * i);
    }

    /// <summary>
    /// The sound is read while Init runs and kept by the lambda, which doesn't look at the message.
    /// Use this only where the type of the message alone decides the sound.
    /// </summary>
    private void On<T>(AudioContainer? sound, AudioChannel channel = AudioChannel.Effects)
        where T : IMessage => _messageHub!.Subscribe<T>(_ => Play(sound, channel), this);

    private void Play(AudioContainer? sound, AudioChannel channel = AudioChannel.Effects) => _audioService!.PlayAudio(sound, 0, channel);

    /// <summary>
    /// The last step plays the sound of a finished building in place of the step sound, not in
    /// addition to it.
    /// </summary>
    private void OnBuildingStageComplete(ZoneBuildingStepIncreasedEvent message) =>
        Play(message.CurrentStep == message.MaximumStep ? BuildingFinished : BuildingStepComplete);

    private void OnLootCollected(ZoneLootCollectedEvent message) => PlayLoot(message.LootList);

    private void OnItemCollected(MergeTwoBoardItemCollected message) => PlayLoot(message.Loot);

    /// <summary>
    /// Requests one sound per item, in the order of the list. They share the effects source, where
    /// a sound that starts replaces the one before. An empty list is silent.
    /// </summary>
    private void PlayLoot(ZoneIntData[] loot)
    {
        foreach (var item in loot)
            Play(SoundOf(item.ZoneType));
    }

    /// <summary>
    /// Crops are recognised by their group and both kinds of energy by their key. Whatever remains
    /// gets the general loot sound, so a new kind of loot is audible without a change here.
    /// </summary>
    private AudioContainer? SoundOf(Key type)
    {
        if (ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.Crops))
            return CropCollected;
        return type is Key.Energy or Key.MergeTwoEnergy ? EnergyCollected : LootCollected;
    }

    /// <summary>
    /// Farm plots and animals stay silent, and this is tested first, so a location that is also a
    /// feeding slot would be silent too. Otherwise a feeding slot gets the feeding sound and the
    /// rest the general one.
    /// </summary>
    private void OnProductionStarted(ZoneProductionStartedEvent message)
    {
        var location = message.ProductionLocation;
        if (!Is(ZoneArchetype.FarmPlotType) && !Is(ZoneArchetype.Animals))
            Play(Is(ZoneArchetype.FeedingSlot) ? AnimalFeeding : ProductionStarted);

        bool Is(ZoneArchetype archetype) => ZoneKeyLookUp.HasArchetypeType(location, archetype);
    }

    private void OnItemMerged(MergeTwoBoardItemMerged message)
    {
        // The depth counts from 1 and the scale from 0, so depth 1 plays MergeSounds[0]. With
        // eight notes, depth 8 plays the last one; depth 0 and depth 9 are silent, even at the end
        // of a chain.
        var soundIndex = message.MergeChainDepth - 1;
        if (soundIndex < 0 || soundIndex >= MergeSounds.Length)
            return;
        // The chord is spread over time and therefore runs as a coroutine. It includes this
        // merge's own note, so that note isn't played separately.
        if (message.IsLastItemOfMergeChain)
            _coroutineService!.StartCoroutine(PlayChord(soundIndex, FinalMergeChordSoundSeparation));
        else
            Play(MergeSounds[soundIndex], AudioChannel.HighPriority);
    }

    private void OnItemProduced(MergeTwoBoardItemProduced message)
    {
        // Both sounds need the high-priority source, where they are heard together. On the effects
        // channel the sound of the rarity would compete with the general one for a single source.
        Play(ItemProduce, AudioChannel.HighPriority);
        PlayAudioByBoardItemRarity(message.RarityLevel, 0, AudioChannel.HighPriority);
    }

    private void OnItemMoved(MergeTwoBoardItemPositionChanged message) => Play(message.WasPositionSwap ? ItemSwap : ItemDropInCell);

    /// <summary>
    /// Only a bubble that pops by itself is heard here. Other removals are silent, and a purchased
    /// bubble has its own message in Init.
    /// </summary>
    private void OnItemRemoved(MergeTwoBoardItemRemoved message)
    {
        if (message.Context == MergeTwoBoardItemRemoved.RemoveContext.MergeItemBubbleAutoPop)
            Play(ItemBubblePopTimerEnd, AudioChannel.HighPriority);
    }
}
