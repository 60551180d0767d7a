namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Waypost = NewKey();
}

internal sealed class TotemsSheet : ISheet
{
    public void Write() => Thing(Waypost, ZoneArchetype.TotemPole, (2, 2)).With(LootOf(Waypost, energy: 0, 15 * SoftCurrency)).Height(2.2f);
}
