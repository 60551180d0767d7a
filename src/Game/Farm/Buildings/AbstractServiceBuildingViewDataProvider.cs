/*
 * Lets components supply UI data through one method that subclasses implement.
 */
namespace Pallmere.Game.Farm;

public abstract class AbstractServiceBuildingViewDataProvider : Component
{
    public abstract IUiData GetUiData();
}
