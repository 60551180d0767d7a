/*
 * Assembles the sounds of the game around one SoundShelf, which the effects, background beds and
 * songs all share. The constructor links the effects to their mixer group and registers a factory
 * for the event table in the Catalogue. That table and the list of sounds played by name both take
 * their entries from Effects.
 */
namespace Pallmere.Content.Art;

/// <summary>All sounds of the game.</summary>
public sealed class GameSounds
{
    /// <summary>The key of the table that maps events in the game to their sounds.</summary>
    public const string EventConfigKey = "Sounds/AudioEventConfig";

    public GameSounds(IAssetService assetService)
    {
        // The shelf comes first because the three collections below receive it.
        Shelf = new SoundShelf(assetService);
        // The name must match a group made in CreateMixer.
        Effects = new SoundEffects(Shelf, Mixer.FindGroup("Effects"));
        Beds = new AmbientBeds(Shelf);
        Songs = new Songs(Shelf);
        // Passes the method, not a finished table. The method reads Effects, so it is registered
        // after that property is set.
        Catalogue.Add(EventConfigKey, CreateEventConfig);
    }

    public SoundEffects Effects { get; }

    public AmbientBeds Beds { get; }

    public Songs Songs { get; }

    public SoundShelf Shelf { get; }
    /// <summary>
    /// The initializer runs before the constructor body, so the groups exist when the constructor
    /// looks one up.
    /// </summary>
    public AudioMixer Mixer { get; } = CreateMixer();

    /// <summary>The sounds that the code plays by name.</summary>
    public List<AudioContainerMapping> CommonlyUsed =>
    [
        new("DragItemFail", Effects.Refuse),
        new("ProducerBoardFull", Effects.BoardFull),
        new("DialogueClick", Effects.DialogueClick),
        new("DialogueSkip", Effects.DialogueSkip),
        new("ItemRare", Effects.ItemRare),
        new("ItemEpic", Effects.ItemEpic),
        new("ItemLegendary", Effects.ItemLegendary),
    ];

    /// <summary>Turning off the effects also turns off the sounds of screens.</summary>
    private static AudioMixer CreateMixer()
    {
        // A parent is created before its children because they take it as an argument. Music and
        // Ambient hang directly below the master, outside the effects branch.
        var master = new AudioGroup("Master");
        var effects = new AudioGroup("Effects", master);
        return new AudioMixer(
            master, effects, new AudioGroup("Ui", effects), new AudioGroup("Music", master), new AudioGroup("Ambient", master));
    }

    /// <summary>
    /// Some events share a sound, so replacing it changes them all: Purchase serves
    /// MissingResourcesPurchased and SlotPurchased, and BubbleOpens serves ItemBubblePopPaid and
    /// GoodsConverted.
    /// </summary>
    private AudioEventConfig CreateEventConfig() => new()
    {
        QuestComplete = Effects.QuestComplete,
        OrderComplete = Effects.OrderComplete,
        BuildingStepComplete = Effects.BuildingStep,
        BuildingFinished = Effects.BuildingFinished,
        BuildingPlaced = Effects.BuildingPlaced,
        ProductionStarted = Effects.MachineStarts,
        AnimalRevived = Effects.AnimalRevived,
        AnimalFeeding = Effects.AnimalEats,
        LootCollected = Effects.Loot,
        EnergyCollected = Effects.Energy,
        CropCollected = Effects.CropCollected,
        NotificationReceived = Effects.Notification,
        ItemSold = Effects.Sold,
        SpeechBubbleClicked = Effects.SpeechBubble,
        MissingResourcesPurchased = Effects.Purchase,
        TimerSkipped = Effects.TimerSkipped,
        AnimalBoosted = Effects.AnimalBoosted,
        SlotPurchased = Effects.Purchase,
        ItemProduce = Effects.ItemProduced,
        ItemProduceRare = Effects.ItemRare,
        ItemProduceEpic = Effects.ItemEpic,
        ItemProduceLegendary = Effects.ItemLegendary,
        ItemSwap = Effects.ItemSwaps,
        ItemDropInCell = Effects.ItemDrops,
        ItemBubblePopPaid = Effects.BubbleOpens,
        ItemBubblePopTimerEnd = Effects.BubblePops,
        MergeSounds = Effects.Merges,
        OrderDelivered = Effects.OrderComplete,
        OrderReceived = Effects.OrderReceived,
        RewardClaimed = Effects.Diamond,
        FriendAssigned = Effects.Experience,
        GoodsConverted = Effects.BubbleOpens,
    };
}
