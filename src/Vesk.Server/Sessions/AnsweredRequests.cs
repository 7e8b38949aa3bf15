namespace Vesk.Server;

/// <summary>
/// Remembers the answers to a client's last requests, so that a repeated one isn't carried out twice. Only requests that
/// changed something are kept: the others can simply run again.
/// </summary>
sealed class AnsweredRequests
{
    const int Remembered = 32;

    /// <summary>Numbers of the requests, the newest last.</summary>
    public List<string> Numbers { get; set; } = [];

    public static bool TryFind(Documents documents, RequestId request, out byte[]? result)
    {
        var isKnown = documents.Read<AnsweredRequests>(request.Caller).Numbers.Contains(request.Number);
        result = isKnown ? documents.Read<RequestAnswer>(AnswerKey(request.Caller, request.Number)).Result : null;
        return isKnown;
    }

    public static void Keep(Documents documents, RequestId request, byte[]? result)
    {
        var numbers = documents.Edit<AnsweredRequests>(request.Caller).Numbers;
        documents.Edit<RequestAnswer>(AnswerKey(request.Caller, request.Number)).Result = result;
        numbers.Add(request.Number);
        if (numbers.Count <= Remembered) return;
        documents.Remove<RequestAnswer>(AnswerKey(request.Caller, numbers[0]));
        numbers.RemoveAt(0);
    }

    /// <summary>Moves the answers to the client's new token: it may still repeat requests made with the old one.</summary>
    public static void HandOver(Documents documents, Ulid old, Ulid caller)
    {
        foreach (var number in documents.Read<AnsweredRequests>(old).Numbers)
        {
            Keep(documents, new(caller, number), documents.Read<RequestAnswer>(AnswerKey(old, number)).Result);
            documents.Remove<RequestAnswer>(AnswerKey(old, number));
        }

        documents.Remove<AnsweredRequests>(old);
    }

    static string AnswerKey(Ulid caller, string number) => $"{caller}/{number}";

    internal sealed class RequestAnswer
    {
        public byte[]? Result { get; set; }
    }
}
