namespace Pallmere.Game.Ui;

/// <summary>The keys of texts that belong to items, buildings and other things.</summary>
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

    /// <summary>Returns the name in the current language.</summary>
    public static string NameOf(Key key, int pluralCount = 0) => Loca.GetPluralText(LocaName(key), pluralCount);

    public static string LocaTaskName(Key key) => GameEnum.GetName(key) + TaskNameSuffix;

    /// <summary>Returns the key of the text for a player who has none of the item. It tells where the item comes from.</summary>
    public static string LocaLack(Key key) => GameEnum.GetName(key) + LackSuffix;

    public static string LocaDescription(Key key) => GameEnum.GetName(key) + DescriptionSuffix;

    public static string LocaHint(Key key) => GameEnum.GetName(key) + HintSuffix;

    public static string LocaTask(Key key) => GameEnum.GetName(key) + TaskSuffix;

    /// <summary>Returns the key of a stage's name. A rift has the name of its theme.</summary>
    public static string LocaName(IZonePlayerInfo player, EntityId stage) =>
        stage == EntityIdConstants.RiftStage && player.RiftInfo.TryGetActiveRiftSlot(out var slot)
            ? LocaName(slot.Theme)
            : player.Stage.GetStageName(stage);

    /// <summary>Returns the key of an animal's name. Each animal of a type has its own.</summary>
    public static string LocaName(ZoneAnimalInfo animalInfo) => $"{animalInfo.AnimalType}.animalName{animalInfo.OrderIndex}";

    public static string LocaTitle(string locaString) => locaString + Title;

    public static string LocaFirstLineOfContent(string locaString) => locaString + FirstLineOfContent;
}
