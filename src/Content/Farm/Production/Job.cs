namespace Pallmere.Content.Farm;

/// <summary>Defines who works at a workshop and what they do there. Positions are relative to the model.</summary>
public sealed record Job(Key Villager, AnimationClip Work, Vector3 Door, Vector3 Place, float Facing)
{
    public Key Tool { get; init; }

    /// <summary>A helper who always does this work, because the villager already works elsewhere.</summary>
    public PersonLook? Helper { get; init; }

    public NpcBuildingView AddTo(SceneObject building, int restingActivity) => building.Add(new CommutingNpcView
    {
        NPC = Villager, NewWorker = Hire, RestingActivity = restingActivity, Door = Door, Workplace = Place, Facing = Facing,
    });

    public SceneObject Hire(bool isStandIn)
    {
        var master = Villagers.ByKey[Villager];
        var look = Helper ?? (isStandIn ? Villagers.ApprenticeOf(master) : master);
        var worker = Humans.Person(look, HumanAnimator.CreateForTrade(Work, look.Habit ?? GestureClips.Idle));
        HandTools.All.GetValueOrDefault(Tool)?.Instantiate(worker.Find(Skeleton.Right.Hand));
        return worker;
    }
}
