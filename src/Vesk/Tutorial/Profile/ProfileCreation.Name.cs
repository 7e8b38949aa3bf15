namespace Vesk.Tutorial;

/// <content>The name.</content>
public sealed partial class ProfileCreation
{
    /// <returns>The name as the server has kept it.</returns>
    public async Task<string> CreateName()
    {
        var card = NameCard.Build().On(this);
        // Questions come in front of it.
        card.Actor.SiblingIndex = 0;
        CallPeople();
        while (true)
        {
            var name = await Own(card.Ask());
            var (answer, reason) = await Try(() => Server.CheckName(name));
            if (reason == null)
            {
                if (!await IsSure(Icons.Edit, GameText.GetText("ApplyName", answer!.FilteredName))) continue;
                // Somebody else may have taken it meanwhile.
                (answer, reason) = await Try(() => Server.CreateName(name));
            }
            if (reason == null)
            {
                Run(card.Leave);
                User?.Name = answer!.FilteredName;
                return answer!.FilteredName ?? name;
            }
            card.SetError(reason, mayTryAgain: answer == null);
        }
    }
}
