namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key DenseRock = NewKey();
}

internal sealed class DynamiteSheet : ISheet
{
    public void Write()
    {
        // This isn't declared with Thing, because screens show its drawn icon and not a photograph.
        Item(DynamiteRegular, ZoneArchetype.DynamiteType, DynamiteStorage).In(Group.WorldObject).Worth(160).Unsellable()
            .With(FootprintOf(DynamiteRegular, (1, 1))).With(new ZoneDynamiteConfig { Radius = 6, EnergyDamage = 60 }).Height(0.9f);
        Thing(DynamitePremiumSmall, ZoneArchetype.DynamiteType, (2, 2)).StoredIn(DynamiteStorage)
            .With(new ZoneDynamiteConfig { Radius = 8, EnergyDamage = 100, HardCurrencyCosts = 8 }).Height(1.2f);
        Obstacle(DenseRock, (4, 4), energy: 20, 6 * Stones).Height(1.6f);
        LevelGives(9, 3 * DynamiteRegular);
    }
}
