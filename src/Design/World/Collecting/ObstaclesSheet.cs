namespace Pallmere.Design;

internal sealed class ObstaclesSheet : ISheet
{
    public void Write()
    {
        Resource(Grass).Gathered(energy: 1);
        Resource(WoodLogs).Gathered(energy: 2);

        Obstacle(LongGrass, size: (1, 1), energy: 2, 2 * Grass);
        Obstacle(AshTreeSmall, size: (2, 2), energy: 4, 2 * WoodLogs).Height(2.5f);
    }
}
