/*
 * Declares the seven keys for currencies, energies, experience and character level in one call,
 * with one archetype and group.
 */
namespace Pallmere.Design;

internal sealed class CurrenciesSheet : ISheet
{
    public void Write() => Declare(
        [SoftCurrency, HardCurrency, Energy, MergeTwoEnergy, RiftEnergy, CharacterXp, CharacterLevel],
        ZoneArchetype.CurrencyType,
        Group.UserResources);
}
