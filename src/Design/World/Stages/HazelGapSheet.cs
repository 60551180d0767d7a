namespace Pallmere.Design;

internal sealed class HazelGapSheet : ISheet
{
    public void Write() => Stage("HazelGap", StageC1S1, Exploration, open: "a",
        things: """
            ++....++....
            t+....T+..++
            ..........T+
            .@++++..++..
            ..W+t+..t+..
            ............
            """,
        areas: "ab",
        ('t', LongGrass), ('T', AshTreeSmall), ('W', Waypost)).Weather(SpringMorning);
}
