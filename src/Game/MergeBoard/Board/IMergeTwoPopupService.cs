namespace Pallmere.Game.MergeBoard;

/// <summary>Queues the popups that wait for the merge board.</summary>
public interface IMergeTwoPopupService : IBaseService;
