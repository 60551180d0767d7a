namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key LostOnWalks = NewKey();
    public static readonly Key LostUmbrella = NewKey();
    public static readonly Key LostBoot = NewKey();
    public static readonly Key LostSpectacles = NewKey();
    public static readonly Key LostHat = NewKey();
    public static readonly Key VillageBand = NewKey();
    public static readonly Key LostTrumpet = NewKey();
    public static readonly Key LostFiddle = NewKey();
    public static readonly Key LostDrum = NewKey();
    public static readonly Key LostAccordion = NewKey();
    public static readonly Key ToyChest = NewKey();
    public static readonly Key LostTeddy = NewKey();
    public static readonly Key LostKite = NewKey();
    public static readonly Key LostTop = NewKey();
    public static readonly Key LostDuck = NewKey();
}

/// <summary>
/// Three sets of lost things. The player finds two things at each level, beginning with the one that unlocks the shelves.
/// </summary>
internal sealed class LostPropertySheet : ISheet
{
    private const int FirstLevel = 11;

    public void Write()
    {
        Declare(CollectionsBuilding, ZoneArchetype.FeatureType, Group.UnlockFeature);
        FeaturesAt(FirstLevel, CollectionsBuilding);
        LostThings(LostOnWalks, FirstLevel, [LostUmbrella, LostBoot, LostSpectacles, LostHat]);
        LostThings(VillageBand, FirstLevel + 2, [LostTrumpet, LostFiddle, LostDrum, LostAccordion]);
        LostThings(ToyChest, FirstLevel + 4, [LostTeddy, LostKite, LostTop, LostDuck]);
    }

    private static void LostThings(Key set, int level, Key[] finds)
    {
        Declare(set, ZoneArchetype.CollectionType, Group.Collection)
            .With(new ZoneCollectionConfig { RequiredResource = finds, Rewards = [20 * level * SoftCurrency, 5 * HardCurrency] });
        foreach (var (index, find) in finds.Index())
        {
            Item(find, ZoneArchetype.CollectionItemType, Special).In(Group.CollectionItem).Unsellable();
            LevelGives(level + index / 2, 1 * find);
        }
    }
}
