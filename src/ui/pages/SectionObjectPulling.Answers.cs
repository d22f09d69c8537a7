using System.Globalization;

namespace Velundra.Ui;

/// <summary>
/// What the answers do. Names, telephone numbers and health stay on this machine; the rest is told to the makers once. Each
/// page says its own step, so that a way back and forth is told as it was.
/// </summary>
public sealed partial class SectionObjectPulling
{
    private const int MostChosen = 4;

    public selectPlayer _selectPlayer = new();
    public NamePlayer _namePlayer = new();
    public age _age = new();
    public Helpfamily _helpfamily = new();
    public Faaliyatbabasy _faaliyatbabasy = new();
    public Favaritsvelundrya _favaritsvelundrya = new();
    public babymobile _babymobile = new();
    public timermobile _timermobile = new();
    public familymobile _familymobile = new();
    public Concern _Concern = new();
    public training _training = new();
    public Learningcontext _learningcontext = new();
    public timewithVelundra _timewithVelundra = new();
    public LearningVeluundra _LearningVeluundra = new();
    public Parenteducation _Parenteducation = new();
    public babyproduction _babyproduction = new();
    public Onboarding6 _Onboarding6 = new();
    public Onboarding7 _Onboarding7 = new();
    public Onboarding8 _Onboarding8 = new();
    public Onboarding9 _Onboarding9 = new();

    /// <summary>A bar for each thing that the child may like, and for each place where it may learn: long for what was chosen.</summary>
    public List<Slider> fillAMountObjectBaby = [];
    public List<Slider> fillAMountObjectFamily = [];

    private static UserDataSender? Sender => UserDataSender.Instance;

    public void SelectMan() => _selectPlayer.Choose(0);

    public void SelectWoman() => _selectPlayer.Choose(1);

    public void nextPage()
    {
        if (_selectPlayer.page >= 0)
        {
            ChildProfile.Sex = _selectPlayer.page;
            Sender?.SendGender(_selectPlayer.page == 0 ? "man" : "woman");
            ActivateSection(4);
        }
    }

    public void NameOFMember(string text)
    {
        var isName = NameCheck.IsName(text);
        _namePlayer.nextsubmit?.Interactable = isName;
        if (isName)
        {
            _namePlayer.NameMemeber = text;
        }
        else
        {
            NameCheck.Tell(_namePlayer.textinpuName);
        }
    }

    public void nextPageNamePlayer()
    {
        ChildProfile.Name = _namePlayer.NameMemeber;
        PostHogEventSender(NameStep);
        ActivateSection(5);
    }

    public void SelectAge(int index) => _age.Choose(index);

    public void nextPageAge()
    {
        TellAge(_age.page);
        ActivateSection(6);
    }

    public void selectHelpfamily(int index) => _helpfamily.Choose(index);

    public void nextPageHelpfamily() => Answer(_helpfamily, Sender is { } sender ? sender.SendRating1 : null, 7);

    public void selectFaaliyatbabasy(int index) => _faaliyatbabasy.Choose(index);

    public void nextPageFaaliyatbabasy() => Answer(_faaliyatbabasy, Sender is { } sender ? sender.SendRating2 : null, 11);

    public void OnButtonClicked(int index)
    {
        _favaritsvelundrya.Toggle(index, MostChosen);
        UpdateFillAmounts();
    }

    public void nextPageNamePlayer_favaritsvelundrya()
    {
        TellDigits(_favaritsvelundrya, Sender is { } sender ? sender.SendRating3 : null);
        ActivateSection(16);
    }

    public void selectbabymobile(int index) => _babymobile.Choose(index);

    public void nextPageselectbabymobile() => Tell(_babymobile, Sender is { } sender ? sender.SendRating4 : null);

    public void selecttimermobile(int index) => _timermobile.Choose(index);

    public void nextpageselecttimermobile1() => Tell(_timermobile, Sender is { } sender ? sender.SendRating5 : null);

    public void selectfamily(int index) => _familymobile.Choose(index);

    public void nextPageselectfamily() => Tell(_familymobile, Sender is { } sender ? sender.SendRating6 : null);

    public void selectConcern(int index) => _Concern.Choose(index);

    public void nextPageselectConcern() => Tell(_Concern, Sender is { } sender ? sender.SendRating7 : null);

    public void selecttraining(int index) => _training.Choose(index);

    public void nextPage_training() => Answer(_training, Sender is { } sender ? sender.SendRating8 : null, 26);

    public void OnButtonClickedLearningcontext(int index)
    {
        _learningcontext.Toggle(index, MostChosen);
        UpdateFillAmountsFamily();
    }

    public void nextPageDebugSelectedIndexesLearningcontext() => TellDigits(_learningcontext, Sender is { } sender ? sender.SendRating9 : null);

    public void SelectAgetimewithVelundra(int index) => _timewithVelundra.Choose(index);

    public void nextPage_timewithVelundra() => Tell(_timewithVelundra, Sender is { } sender ? sender.SendRating10 : null);

    public void OnButtonClicked_LearningVeluundra(int index) => _LearningVeluundra.Toggle(index, 1);

    public void nextPageDebugSelectedIndexes_LearningVeluundra() => Tell(_LearningVeluundra, Sender is { } sender ? sender.SendRating11 : null);

    public void SelectParenteducation(int index) => _Parenteducation.Choose(index);

    public void nextPage_Parenteducation() => Tell(_Parenteducation, Sender is { } sender ? sender.SendRating12 : null);

    public void OnButtonClicked_babyproduction(int index) => _babyproduction.Toggle(index, 1);

    public void nextPgaeDebugSelectedIndexes_babyproduction() => Tell(_babyproduction, Sender is { } sender ? sender.SendRating13 : null);

    public void SelectOnboarding6(int index) => _Onboarding6.Choose(index);

    public void SelectOnboarding6Page()
    {
        Tell(_Onboarding6, Sender is { } sender ? sender.SendRating14 : null);
        PostHogEventSender(TargetStep);
    }

    public void SelectOnboarding7(int index) => _Onboarding7.Choose(index);

    public void SendAgeBaby()
    {
        PostHogEventSender(AgeStep);
        TellAge(_Onboarding7.page);
    }

    public void SelectOnboarding8(int index) => _Onboarding8.Toggle(index, MostChosen);

    public void SendSelectedOnboarding8()
    {
        TellDigits(_Onboarding8, Sender is { } sender ? sender.SendRating3 : null);
        PostHogEventSender(SkillStep);
    }

    public void SelectOnboarding9(int index) => _Onboarding9.Choose(index);

    public void SelectOnboarding9Page()
    {
        Tell(_Onboarding9, Sender is { } sender ? sender.SendRating15 : null);
        PostHogEventSender(RoleStep);
    }

    /// <summary>0 for a child, 1 for the family.</summary>
    public void FirstLoginType(int type) => Sender?.SaveFirstLoginType(type);

    public void SavePref(string key, int value) => Store.Set(key, value);

    public void UpdateFillAmounts() => Fill(fillAMountObjectBaby, "FillAmount_", _favaritsvelundrya);

    public void UpdateFillAmountsFamily() => Fill(fillAMountObjectFamily, "FillAmountFamily_", _learningcontext);

    private static void Tell(QuestionPage question, Action<int>? send)
    {
        if (question.page >= 0)
        {
            send?.Invoke(question.page);
        }
    }

    /// <summary>All that were chosen, in one number.</summary>
    private static void TellDigits(QuestionPage question, Action<int>? send)
    {
        if (int.TryParse(string.Concat(question.Chosen), CultureInfo.InvariantCulture, out var digits))
        {
            send?.Invoke(digits);
        }
    }

    private static void TellAge(int group)
    {
        if (group >= 0)
        {
            ChildProfile.AgeGroup = group;
            Sender?.SendScore(group.ToString(CultureInfo.InvariantCulture));
        }
    }

    /// <summary>One length for what was chosen, one for the rest: the bars say no more than the family has told.</summary>
    private static void Fill(List<Slider> bars, string key, QuestionPage question)
    {
        for (var i = 0; i < bars.Count; i++)
        {
            bars[i].Value = question.Chosen.Contains(i) ? 0.8f : 0.1f;
            Store.Set(key + i, bars[i].Value);
        }
    }

    private static void Read(List<Slider> bars, string key)
    {
        for (var i = 0; i < bars.Count; i++)
        {
            bars[i].Value = Store.Number(key + i, 0.1f);
        }
    }

    /// <summary>Each answer has an idea of its own to lead to.</summary>
    private void Answer(QuestionPage question, Action<int>? send, int firstIdea)
    {
        if (question.page >= 0)
        {
            Tell(question, send);
            ActivateSection(firstIdea + question.page);
        }
    }

    private void BeginAnswers()
    {
        currentPage = Store.Int(FunnelKey);
        Read(fillAMountObjectBaby, "FillAmount_");
        Read(fillAMountObjectFamily, "FillAmountFamily_");
        foreach (var question in (QuestionPage[])
            [_selectPlayer, _age, _helpfamily, _faaliyatbabasy, _favaritsvelundrya, _babymobile, _timermobile, _familymobile, _Concern, _training,
                _learningcontext, _timewithVelundra, _LearningVeluundra, _Parenteducation, _babyproduction, _Onboarding6, _Onboarding7, _Onboarding8, _Onboarding9])
        {
            question.Show();
        }
        if (_namePlayer.textinpuName is { } field)
        {
            field.Changed += NameOFMember;
            field.Value = field.Value == "" ? ChildProfile.Name : field.Value;
            NameOFMember(field.Value);
        }
    }
}
