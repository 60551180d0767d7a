namespace Pallmere.Game.Ui;

/// <summary>The keys of texts that belong to the things of the game.</summary>
public static class UiLoca
{
    public const string NameSuffix = ".name";
    public const string TaskNameSuffix = ".taskName";
    public const string DescriptionSuffix = ".description";
    public const string LackSuffix = ".lack";
    public const string HintSuffix = ".hint";
    public const string TaskSuffix = ".task";
    public const string Title = ".Title";
    public const string FirstLineOfContent = ".FirstLineOfContent";

    public static string LocaName(Key key) => GameEnum.GetName(key) + NameSuffix;

    /// <summary>The name itself, in the player's language.</summary>
    public static string NameOf(Key key, int pluralCount = 0) => Loca.GetPluralText(LocaName(key), pluralCount);

    public static string LocaTaskName(Key key) => GameEnum.GetName(key) + TaskNameSuffix;

    /// <summary>The key of what is said to a player who has none: where it comes from.</summary>
    public static string LocaLack(Key key) => GameEnum.GetName(key) + LackSuffix;

    public static string LocaDescription(Key key) => GameEnum.GetName(key) + DescriptionSuffix;

    public static string LocaHint(Key key) => GameEnum.GetName(key) + HintSuffix;

    public static string LocaTask(Key key) => GameEnum.GetName(key) + TaskSuffix;

    /// <summary>The key of a stage's name. The rift goes by the name of its theme.</summary>
    public static string LocaName(IZonePlayerInfo player, EntityId stage) =>
        stage == EntityIdConstants.RiftStage && player.RiftInfo.TryGetActiveRiftSlot(out var slot)
            ? LocaName(slot.Theme)
            : player.Stage.GetStageName(stage);

    /// <summary>Each animal of a kind has a name of its own.</summary>
    public static string LocaName(ZoneAnimalInfo animalInfo) => $"{animalInfo.AnimalType}.animalName{animalInfo.OrderIndex}";

    public static string LocaTitle(string locaString) => locaString + Title;

    public static string LocaFirstLineOfContent(string locaString) => locaString + FirstLineOfContent;
}
