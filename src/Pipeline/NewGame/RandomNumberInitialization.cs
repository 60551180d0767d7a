/*
 * Seeds the player's random state with constants, so every new game starts alike.
 */
namespace Pallmere.Pipeline;

public static class RandomNumberInitialization
{
    public static void Run(ZonePlayerState player) => player.RngState = new() { Seed0 = 0x299AC7548D1707AA, Seed1 = 0xD02CC23BA4F88083 };
}
